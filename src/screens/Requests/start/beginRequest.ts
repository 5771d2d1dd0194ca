import { against, changeOnce } from '#/contexts/changeOnce';
import { RealmHelper } from '#/database/RealmHelper';
import type { credentialListItem } from '#/database/schemas';
import { uploadToOrder } from '#/screens/Requests/files/uploadToOrder';
import { type Flow, flowOf } from '#/screens/Requests/flows';
import { isGrownUp, recordOf } from '#/screens/Requests/people/person';
import { presentRequest, readWhole, refreshRequest } from '#/screens/Requests/presentRequest';
import { saveRequest } from '#/screens/Requests/saveRequest';
import { withCompany } from '#/screens/Requests/start/withCompany';
import { wayOf } from '#/screens/Requests/wayOf';
import { type Answer, notKnown, readAs } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { Applicant, Company, CredentialRequest, FileGroup } from '#/services/requestRecords';

/** Sends somebody's photos from the organisation's records. If one does not get through, the photo step asks for it. */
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
 * Puts the family's records and photos into a new request. That may have been tried before and cut short: what the request
 * holds already stays. Returns nothing if another phone has saved a step meanwhile.
 */
async function addFamily(flow: Flow, begun: CredentialRequest, company: Company) {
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
  /** The request, unless a new one may begin in its place. */
  const found = ({ order }: { order?: CredentialRequest }) =>
    wayOf(order, flow).next === 'begin' ? undefined : order;
  const held = await presentRequest();
  if (held.kind !== 'accepted') return held;
  let order = found(held.data);
  if (!order) {
    const known = flow.begin(await RealmHelper.getCredentialList(), company);
    // `addFamily` adds the others: photos can only be sent into a request that exists.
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
  // A request of another kind stands in the way: `useBegin` tells the person.
  if (flowOf(order) !== flow) return { kind: 'accepted', status: 200, data: order };
  const { razaoSocial, cnpj, pedido } = order;
  // Into a change of data the server itself puts the family.
  const isUntouched = !pedido.passo && !flow.edits;
  const saved = isUntouched
    ? await addFamily(flow, order, company ?? { razaoSocial, cnpj })
    : company && (await saveRequest(withCompany(order, company), true));
  if (isUntouched && !saved) return begin(flow, company);
  refreshRequest();
  return saved ? saved.answer : { kind: 'accepted', status: 200, data: order };
}

let last: Promise<unknown> = Promise.resolve();

/**
 * The request that the steps fill in: the present one, or a new one if the server says that there is none. `company` is
 * where the holder works now. Only one call runs at a time, so that two can't begin two requests.
 */
export function beginRequest(flow: Flow, company?: Company) {
  const begun = last.then(() => begin(flow, company));
  last = begun.catch(() => {});
  return begun;
}
