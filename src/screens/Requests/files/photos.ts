import type { Photo } from '#/components/MemberPhoto';
import { useRealm } from '#/contexts/RealmContext';
import { useFilling } from '#/screens/Requests/filling';
import { flows, useFlow, useFlowText } from '#/screens/Requests/flows';
import { recordOf } from '#/screens/Requests/newRequest';
import { fullName } from '#/screens/Requests/people/person';
import { type Sent, uploadToOrder } from '#/screens/Requests/uploadToOrder';
import { useStepState } from '#/screens/Requests/useStepState';
import type { Applicant, Dependent, RequestKind, Step, StoredFile } from '#/services/requestRecords';
import { validateUrlContainsToken } from '#/utils/validations';

/** What is cut out for the credential, and the whole photo behind it. In this order they are sent. */
const cuts = ['CROPADA', 'ORIGINAL'] as const;
type Cut = (typeof cuts)[number];

const photoGroup = (request: RequestKind, cut: Cut) => `ANEXO_${request}_FOTO_${cut}`;

/** Somebody's photo in a request. Those of earlier requests, of other kinds, may lie beside it. */
const photoOf = ({ anexos }: Dependent, request: RequestKind, cut: Cut) =>
  anexos?.find(({ grupo }) => grupo === photoGroup(request, cut))?.arquivos[0];

/** How somebody of the request looks, for whoever only reads it. */
export function useFace(person: Dependent): Photo {
  const { kind } = useFlow();
  const { token = '' } = useFilling().order.pedido.titular;
  const file = photoOf(person, kind, 'CROPADA') ?? photoOf(person, kind, 'ORIGINAL');
  return {
    croppedProfileImage: file && validateUrlContainsToken(file.url, token),
    imageProfile: person.imageProfile,
  };
}

/** What stands above somebody's photo: a change of data speaks of the one on their credential, which not all have. */
export function usePhotoText(person: Applicant, name: 'FOTO' | 'DEPENDENTE_FOTO') {
  const { edits } = useFlow();
  const { credentialList } = useRealm();
  const { croppedProfileImage, imageProfile } = recordOf(credentialList, person) ?? {};
  const isFirst = edits && !croppedProfileImage && !imageProfile;
  return useFlowText(name, isFirst ? flows.RENOVACAO : undefined);
}

/** Somebody's photo in a request. A new one, as data addresses, is sent with the step, and once. */
export function usePhoto(person: Applicant, step: Step) {
  const { kind } = useFlow();
  const { order } = useFilling();
  const [changed, setChanged] = useStepState<Partial<Record<Cut, string | StoredFile>>>('photo', {});
  const held = (cut: Cut) => changed[cut] ?? photoOf(person, kind, cut);
  const addressOf = (cut: Cut) => {
    const file = held(cut);
    if (!file || typeof file === 'string') return file;
    return validateUrlContainsToken(file.url, order.pedido.titular.token ?? '');
  };

  const upload = async (): Promise<Sent> => {
    const sent: Sent = { groups: [], unsent: [] };
    for (const cut of cuts) {
      let file = changed[cut];
      if (typeof file === 'string') {
        const mime = /^data:([^;,]+)/.exec(file)?.[1] ?? 'image/jpeg';
        const name = `foto-${cut.toLowerCase()}-${Date.now()}.${mime.split('/')[1]?.replace('jpeg', 'jpg')}`;
        const result = await uploadToOrder(order, step, { name, mime, filePath: file }, { photo: true });
        if ('failure' in result) {
          sent.unsent.push({ name: `Foto de ${fullName(person)}`, failure: result.failure });
          break;
        }
        file = result.stored;
        setChanged((all) => ({ ...all, [cut]: result.stored }));
      }
      if (file) sent.groups.push({ grupo: photoGroup(kind, cut), arquivos: [file] });
    }
    return sent;
  };
  return {
    face: addressOf('CROPADA'),
    whole: addressOf('ORIGINAL'),
    isChanged: !!changed.CROPADA,
    /** Without a `whole` one the photo behind it is still the same. */
    change: ({ face, whole }: { face: string; whole?: string }) =>
      setChanged((all) => ({ ...all, CROPADA: face, ...(whole && { ORIGINAL: whole }) })),
    upload,
  };
}
