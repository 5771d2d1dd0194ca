import { showDialog } from '#/components/dialogs';
import { getBlobMessage } from '#/store/texts';

/** Explains, by the text of a code, why something can't be chosen. `instead` is the code for one without a text. */
export async function tellMore(cod: string, button = 'OK, Entendi', instead?: string) {
  const {
    title = 'Erro',
    messageDescription = 'Ocorreu um erro ao solicitar sua requisição',
    routes,
  } = await getBlobMessage(cod, instead ? await getBlobMessage(instead) : { cod });
  return showDialog({ title, messageDescription, routes, actionButtonText: button });
}
