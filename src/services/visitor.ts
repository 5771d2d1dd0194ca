import { operation } from '#/services/call';
import { credentialType } from '#/utils/credentialType';

type ContactConsents = { email?: boolean; sms?: boolean; push?: boolean };

export type VisitorSignUp = {
  nome: string;
  cpf: string;
  celular: string;
  email?: string;
  dataNascimento?: string;
  autorizacaoContato?: ContactConsents;
};

type VisitorAnswer = {
  nome: string;
  cpf: string;
  celular?: string;
  autorizacaoContato?: ContactConsents;
  /** Set once the registration has become a credential. */
  credenciamentoEm?: string;
};

export const VisitorService = {
  singUpVisitor: operation<{ visitante?: number | string; status?: number }>(
    'member',
    'POST visitante/cadastro',
    { token: 'none' },
  ),
  getVisitor: operation<VisitorAnswer>('member', 'GET visitante'),
  updateVisitor: operation('member', 'PUT visitante'),
  getVisitorCredentialToken: operation<{ credencial: number; auth_token: string }>(
    'member',
    'GET visitante/obter-token-credenciado',
    // The app is covered meanwhile.
    { timeout: 10_000 },
  ),
};

/** The visitor's record as it is stored: the main user, without a credential number. */
export const visitorRecord = ({
  nome,
  cpf,
  celular,
  autorizacaoContato,
  credenciamentoEm,
}: VisitorAnswer) => ({
  nome,
  cpf,
  celular,
  autorizacaoContato,
  tipoDaCredencial: credentialType.visitorCredential,
  ehPrincipal: true,
  credenciamentoEm,
});
