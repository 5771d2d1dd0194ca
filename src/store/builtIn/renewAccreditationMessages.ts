/*
 * Joins the shared request messages, prefixed here with `COD_RENOVACAO`, to one of its own that
 * asks for a new login once the card is enabled.
 */
import type { TextRecord } from '../records.ts';
import { requestMessages } from './requestMessages.ts';

const renewAccreditationMessages: TextRecord[] = [
  ...requestMessages('COD_RENOVACAO', 'renovação'),
  {
    cod: 'COD_RENOVACAO_CREDENCIAL_HABILITADA',
    titulo: 'Credencial habilitada',
    conteudo: 'Pronto! A sua nova credencial está habilitada. Entre de novo no aplicativo para usá-la.',
    botao: 'Entrar de novo',
  },
];

export default renewAccreditationMessages;
