import { showDialog } from '#/components/dialogs';
import { getBlobMessage } from '#/store/texts';

/** Explains, by the text of a code, why there is nothing to choose from. */
export async function tellMore(cod: string) {
  const { title = 'Erro', messageDescription = 'Ocorreu um erro ao solicitar sua requisição' } =
    await getBlobMessage(cod, { cod });
  showDialog({ title, messageDescription, actionButtonText: 'OK, Entendi' });
}
