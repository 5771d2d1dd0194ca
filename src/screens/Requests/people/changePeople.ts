import type { CredentialRequest, Dependent, Holder } from '#/services/requestRecords';

/** The request with some of what was filled in changed. */
export const changeRequest = (
  order: CredentialRequest,
  change: Partial<CredentialRequest['pedido']>,
): CredentialRequest => ({ ...order, pedido: { ...order.pedido, ...change } });

/** The request with some of what its holder holds changed. */
export const changeHolder = (order: CredentialRequest, change: Partial<Holder>) =>
  changeRequest(order, { titular: { ...order.pedido.titular, ...change } });

/** The request with some of what one dependent holds changed. */
export const changeDependent = (
  order: CredentialRequest,
  id: number | undefined,
  change: Partial<Dependent>,
) =>
  changeRequest(order, {
    dependentes: order.pedido.dependentes.map((one) => (one.id === id ? { ...one, ...change } : one)),
  });

/** The request with one dependent more. */
export const addDependent = (order: CredentialRequest, person: Dependent) => {
  const added = {
    autorizacaoContato: { sms: false, push: false, email: false },
    enderecos: [],
    telefones: [],
    contato: [],
    completo: false,
    ...person,
    // Known by this until the server has a number for them.
    idTemp: Date.now().toString(36),
  };
  return changeRequest(order, { dependentes: [...order.pedido.dependentes, added] });
};
