import type { CredentialRequest, Dependent, Holder } from '#/services/requestRecords';

/** These give a changed copy of a request: the one that they are given stays as it is. */
export const changeRequest = (
  order: CredentialRequest,
  change: Partial<CredentialRequest['pedido']>,
): CredentialRequest => ({ ...order, pedido: { ...order.pedido, ...change } });

export const changeHolder = (order: CredentialRequest, change: Partial<Holder>) =>
  changeRequest(order, { titular: { ...order.pedido.titular, ...change } });

export const changeDependent = (
  order: CredentialRequest,
  id: number | undefined,
  change: Partial<Dependent>,
) =>
  changeRequest(order, {
    dependentes: order.pedido.dependentes.map((one) => (one.id === id ? { ...one, ...change } : one)),
  });

export const addDependent = (order: CredentialRequest, person: Dependent) => {
  const added = {
    autorizacaoContato: { sms: false, push: false, email: false },
    enderecos: [],
    telefones: [],
    contato: [],
    completo: false,
    sexoSocial: '',
    sexoAfetivo: '',
    ...person,
    // The server gives the real `id` when it is saved.
    idTemp: Date.now().toString(36),
  };
  return changeRequest(order, { dependentes: [...order.pedido.dependentes, added] });
};
