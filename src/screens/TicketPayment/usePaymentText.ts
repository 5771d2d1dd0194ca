import { useScreenText } from '#/store/texts';

const NO_CODE = 'COD_BILHETERIA_PAGAMENTO_SEM_CODIGO_RETORNO';

/** The text of a payment's code, which stands in one of two files. */
export function usePaymentText(cod = NO_CODE) {
  const texts = [
    useScreenText(cod, 'ticketMessages'),
    useScreenText(cod, 'ticketScreens'),
    useScreenText(NO_CODE, 'ticketMessages'),
  ];
  return texts.find(({ record }) => record) ?? texts[0]!;
}
