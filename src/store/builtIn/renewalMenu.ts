/*
 * Builds the renewal's entry page, adding no options to the shared ones.
 */
import { requestMenu } from './requestMenu.ts';

export default requestMenu(
  'Renove a sua credencial',
  'Confira os seus dados e os da empresa e envie o pedido por aqui. Escolha a sua situação:',
);
