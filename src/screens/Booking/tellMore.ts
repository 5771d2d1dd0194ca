import { showDialog } from '#/components/dialogs';
import { getBlobMessage } from '#/store/texts';

/** Explains, by the text of a code, why something can't be chosen. */
export async function tellMore(cod: string, button = 'OK, Entendi') {
  const {
    title = 'Erro',
    messageDescription = 'Ocorreu um erro ao solicitar sua requisição',
    routes,
  } = await getBlobMessage(cod, { cod });
  return showDialog({ title, messageDescription, routes, actionButtonText: button });
}
