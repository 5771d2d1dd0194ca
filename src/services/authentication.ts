import { deviceModel, osName } from '#/platform/device';
import { getDeviceId } from '#/platform/deviceId';
import { operation } from '#/services/call';

/** Who somebody is, as the server tells after a CPF, a credential number or an e-mail address. */
export type Identification = {
  cod: string;
  possuiSenha?: boolean;
  credencial?: number;
  visitante?: number | string;
  nome?: string;
  celular?: string;
  email?: string;
  cpf?: string;
};

export type LogInAnswer = Pick<Identification, 'credencial' | 'visitante'> & { auth_token: string };

export type SecurityQuestion = {
  id: number;
  detalhamento: string;
  opcaoResposta: { id: number; opcaoResposta: string | number }[];
};

type Coded = { cod: string };
type CodeSent = Coded & { celular?: string };
type CodeVerified = Coded & { auth_token: string };

const open = { token: 'none' } as const;
const given = { token: 'given' } as const;

/** Identity at the member API. */
export const authenticationService = {
  /** Waits long: a log-in that the app has given up on may still succeed later, and end the session of the next one. */
  login: operation<LogInAnswer>('member', 'POST autenticacao/login', { ...open, timeout: 90_000 }),
  queryByCPF: operation<Identification>('member', 'GET identificacao/consulta-por-cpf', open),
  queryByCredential: operation<Identification>('member', 'GET identificacao/consulta-por-credencial', open),
  queryByEmail: operation<Identification>('member', 'GET identificacao/consulta-por-email', open),
  sendSMS: operation<CodeSent>('member', 'PUT sms/envia-codigo', open),
  verifySMS: operation<CodeVerified>('member', 'PUT sms/verifica-codigo', open),
  sendEmail: operation<CodeSent>('member', 'PUT email/envia-codigo', open),
  verifyEmailCode: operation<CodeVerified>('member', 'PUT email/verifica-codigo', open),
  recoverAccessListingQuestions: operation<SecurityQuestion[]>(
    'member',
    'GET autenticacao/listagem-perguntas',
    { ...open, list: true },
  ),
  validateAnswers: operation('member', 'POST autenticacao/valida-respostas', open),
  /** Accepts the terms of use; the token is the verified code's, where there is one. */
  sync: operation<Coded>('member', 'POST termo-de-responsabilidade/aceite', given),
  createNewPassword: operation<Coded>('member', 'POST autenticacao/senha', given),
  forgotPassword: operation<Coded>('member', 'PUT autenticacao/esquecimento/senha', given),
  changePassword: operation<Coded>('member', 'PUT autenticacao/senha'),
};

/** Which device asks; goes with the log-in and with every checked code. */
export const audit = async () => ({ device: { id: await getDeviceId(), model: deviceModel, os: osName } });
