import type { CredentialRequest, Dependent, Holder } from '#/services/requestRecords';

/** The request with some of what its holder holds changed. */
export const changeHolder = (
  { pedido, ...order }: CredentialRequest,
  change: Partial<Holder>,
): CredentialRequest => ({
  ...order,
  pedido: { ...pedido, titular: { ...pedido.titular, ...change } },
});

/** The request with some of what one dependent holds changed. */
export const changeDependent = (
  { pedido, ...order }: CredentialRequest,
  id: number | undefined,
  change: Partial<Dependent>,
): CredentialRequest => ({
  ...order,
  pedido: {
    ...pedido,
    dependentes: pedido.dependentes.map((one) => (one.id === id ? { ...one, ...change } : one)),
  },
});

/** Known by this until the server has a number for them. */
const temporaryId = () => Date.now().toString(36);

/** The request with one dependent more. */
export const addDependent = (
  { pedido, ...order }: CredentialRequest,
  person: Dependent,
): CredentialRequest => {
  const added = {
    autorizacaoContato: { sms: false, push: false, email: false },
    enderecos: [],
    telefones: [],
    contato: [],
    completo: false,
    excluir: false,
    ...person,
    idTemp: temporaryId(),
  };
  return { ...order, pedido: { ...pedido, dependentes: [...pedido.dependentes, added] } };
};
