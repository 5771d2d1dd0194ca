import { against, changeOnce } from '#/contexts/changeOnce';
import { RealmHelper } from '#/database/RealmHelper';
import type { credentialListItem } from '#/database/schemas';
import { withCompany } from '#/screens/Requests/files/withCompany';
import { type Flow, flowOf } from '#/screens/Requests/flows';
import { recordOf } from '#/screens/Requests/newRequest';
import { presentRequest, readWhole, refreshRequest, saveRequest } from '#/screens/Requests/order';
import { isGrownUp } from '#/screens/Requests/people/person';
import { uploadToOrder } from '#/screens/Requests/uploadToOrder';
import { wayOf } from '#/screens/Requests/wayOf';
import { type Answer, notKnown, readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { Applicant, Company, CredentialRequest, FileGroup } from '#/services/requestRecords';

/** The photos of the organisation's records go along. One that does not get through is left out: its step asks for it. */
async function photosOf(order: CredentialRequest, { pedido }: CredentialRequest, member: credentialListItem) {
  const photos = { ORIGINAL: member.imageProfile, CROPADA: member.croppedProfileImage };
  return Promise.all(
    Object.entries(photos).map(async ([kind, filePath]): Promise<FileGroup> => {
      const grupo = `ANEXO_${pedido.tipo}_FOTO_${kind}`;
      const name = `foto-${kind.toLowerCase()}-${member.user.credencial}.jpg`;
      const file = { name, mime: 'image/jpeg', filePath: filePath ?? '' };
      const sent = filePath && (await uploadToOrder(order, 'FOTO', file, { photo: true, attempts: 2 }));
      return { grupo, arquivos: sent && 'stored' in sent ? [sent.stored] : [] };
    }),
  );
}

const hasPhoto = ({ anexos = [] }: Applicant) =>
  anexos.some(({ grupo, arquivos }) => grupo.endsWith('CROPADA') && arquivos.length);

/**
 * Fills a request of which no step was saved yet with the family's records. It may have been begun before, and cut
 * short: what it holds already stays. Photos take their time: gives nothing where another phone has saved a step by
 * then.
 */
async function complete(flow: Flow, begun: CredentialRequest, company: Company) {
  const family = await RealmHelper.getCredentialList();
  const known = flow.begin(family, company);
  const { titular, dependentes } = begun.pedido;
  const order: CredentialRequest = {
    ...begun,
    ...known,
    pedido: {
      ...known.pedido,
      titular: { ...titular, ...known.pedido.titular, anexos: titular.anexos },
      dependentes: known.pedido.dependentes.map((one) => ({
        ...one,
        ...dependentes.find(({ credencial }) => credencial === one.credencial),
      })),
    },
  };
  const people: Applicant[] = [order.pedido.titular, ...order.pedido.dependentes];
  await Promise.all(
    people.map(async (person) => {
      const member = recordOf(family, person);
      const isHolder = person === order.pedido.titular;
      if (!member || hasPhoto(person) || !(isHolder || isGrownUp(person))) return;
      person.anexos = await photosOf(begun, order, member);
    }),
  );
  const present = await readWhole({ path: { id: begun.id } });
  if (present.kind !== 'accepted') return { answer: present };
  return present.data.pedido.passo ? undefined : saveRequest(order, true);
}

async function begin(flow: Flow, company?: Company): Promise<Answer<CredentialRequest>> {
  /** What lapsed in another flow is as good as none. */
  const found = ({ order }: { order?: CredentialRequest }) =>
    wayOf(order, flow).next === 'begin' ? undefined : order;
  const held = await presentRequest();
  if (held.kind !== 'accepted') return held;
  let order = found(held.data);
  if (!order) {
    const known = flow.begin(await RealmHelper.getCredentialList(), company);
    // The family follows, with its photos: for those the request must be there.
    const body = { ...known, pedido: { ...known.pedido, dependentes: [] } };
    const refusal = against(
      await changeOnce({
        kind: 'begin request',
        wish: known.pedido.tipo,
        send: () => credentialRequest.createOrder({ query: { rascunho: true }, body }),
        look: () => readAs(presentRequest(), (now) => !!found(now)),
      }),
    );
    if (refusal) return refusal;
    const read = await presentRequest();
    order = read.kind === 'accepted' ? found(read.data) : undefined;
    if (!order) return notKnown;
  }
  // Whoever asked is told that another request stands in the way.
  if (flowOf(order) !== flow) return { kind: 'accepted', status: 200, data: order };
  const { razaoSocial, cnpj, pedido } = order;
  // A change of data begins with what the organisation knows.
  const isUntouched = !pedido.passo && !flow.edits;
  const saved = isUntouched
    ? await complete(flow, order, company ?? { razaoSocial, cnpj })
    : company && (await saveRequest(withCompany(order, company), true));
  if (isUntouched && !saved) return begin(flow, company);
  refreshRequest();
  return saved ? saved.answer : { kind: 'accepted', status: 200, data: order };
}

let last: Promise<unknown> = Promise.resolve();

/**
 * The request that the steps fill in: the open one, or else a new one, of this company. Only a good answer without a
 * request lets a new one begin. One start at a time: the next one finds what the one before has saved.
 */
export function beginRequest(flow: Flow, company?: Company) {
  const begun = last.then(() => begin(flow, company));
  last = begun.catch(() => {});
  return begun;
}
