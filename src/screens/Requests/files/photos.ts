import type { Photo } from '#/components/MemberPhoto';
import { useRealm } from '#/contexts/RealmContext';
import { type SentFiles, uploadToOrder } from '#/screens/Requests/files/uploadToOrder';
import { useFilling } from '#/screens/Requests/filling';
import { flows, useFlow, useFlowText } from '#/screens/Requests/flows';
import { fullName, recordOf } from '#/screens/Requests/people/person';
import { useStepState } from '#/screens/Requests/steps/useStepState';
import type { Applicant, Dependent, RequestKind, Step, StoredFile } from '#/services/requestRecords';
import { validateUrlContainsToken } from '#/utils/validations';

/** What is cut out for the credential, and the whole photo. They are sent in this order. */
const cuts = ['CROPADA', 'ORIGINAL'] as const;
type Cut = (typeof cuts)[number];

const photoGroup = (request: RequestKind, cut: Cut) => `ANEXO_${request}_FOTO_${cut}`;

/** Somebody's photo in this kind of request. There may be others beside it, from earlier requests. */
const photoOf = ({ anexos }: Dependent, request: RequestKind, cut: Cut) =>
  anexos?.find(({ grupo }) => grupo === photoGroup(request, cut))?.arquivos[0];

/** Somebody's photo, where it can only be looked at. */
export function useFace(person: Dependent): Photo {
  const { kind } = useFlow();
  const { token = '' } = useFilling().order.pedido.titular;
  const file = photoOf(person, kind, 'CROPADA') ?? photoOf(person, kind, 'ORIGINAL');
  return {
    croppedProfileImage: file && validateUrlContainsToken(file.url, token),
    imageProfile: person.imageProfile,
  };
}

/** The text above the photo. That of a change of data is about the present photo: without one, the renewal's text fits. */
export function usePhotoText(person: Applicant, name: 'FOTO' | 'DEPENDENTE_FOTO') {
  const { edits } = useFlow();
  const { credentialList } = useRealm();
  const { croppedProfileImage, imageProfile } = recordOf(credentialList, person) ?? {};
  const isFirst = edits && !croppedProfileImage && !imageProfile;
  return useFlowText(name, isFirst ? flows.RENOVACAO : undefined);
}

/** Somebody's photo, where it can be changed. A new one is held as a data address until `upload` has sent it. */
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

  const upload = async (): Promise<SentFiles> => {
    const sent: SentFiles = { groups: [], unsent: [] };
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
    /** Without `whole`, only the cut has changed. */
    change: ({ face, whole }: { face: string; whole?: string }) =>
      setChanged((all) => ({ ...all, CROPADA: face, ...(whole && { ORIGINAL: whole }) })),
    upload,
  };
}
