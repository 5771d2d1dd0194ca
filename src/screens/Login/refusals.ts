import { strings } from '#/utils/strings';

/** Refusals of a log-in that are about what was typed: they stand under the field. */
export const refusals: Record<string, string> = {
  COD_CREDENCIAL_NAO_ENCONTRADA: 'Credencial não encontrada, tente pelo número do CPF ou cadastre-se',
  COD_CPF_NAO_ENCONTRADO: strings.changePassword.incorrectDocumentOrPassword,
  COD_USUARIO_OU_SENHA_INVALIDO: strings.changePassword.incorrectDocumentOrPassword,
  COD_SENHA_INCORRETA: 'Usuário e/ou senha inválidos',
};
