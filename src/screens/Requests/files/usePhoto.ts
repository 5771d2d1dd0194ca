import type { Sent } from '#/screens/Requests/files/sentFiles';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { uploadToOrder } from '#/screens/Requests/uploadToOrder';
import { useStepState } from '#/screens/Requests/useStepState';
import type { Applicant, Step, StoredFile } from '#/services/requestRecords';
import { validateUrlContainsToken } from '#/utils/validations';

/** What is cut out for the credential, and the whole photo behind it. In this order they are sent. */
const kinds = ['CROPADA', 'ORIGINAL'] as const;
type Kind = (typeof kinds)[number];

/** Somebody's photo in a request. A new one, as data addresses, is sent with the step, and once. */
export function usePhoto({ anexos }: Applicant, step: Step) {
  const { kind: request } = useFlow();
  const { order } = useFilling();
  const [changed, setChanged] = useStepState<Partial<Record<Kind, string | StoredFile>>>('photo', {});
  const groupOf = (kind: Kind) => `ANEXO_${request}_FOTO_${kind}`;
  const held = (kind: Kind) =>
    changed[kind] ?? anexos?.find(({ grupo }) => grupo === groupOf(kind))?.arquivos[0];
  const addressOf = (kind: Kind) => {
    const file = held(kind);
    if (!file || typeof file === 'string') return file;
    return validateUrlContainsToken(file.url, order.pedido.titular.token ?? '');
  };

  const upload = async (): Promise<Sent> => {
    const sent: Sent = { groups: [] };
    for (const kind of kinds) {
      let file = held(kind);
      if (typeof file === 'string') {
        const mime = /^data:([^;,]+)/.exec(file)?.[1] ?? 'image/jpeg';
        const name = `foto-${kind.toLowerCase()}-${Date.now()}.${mime.split('/')[1]?.replace('jpeg', 'jpg')}`;
        const result = await uploadToOrder(order, step, { name, mime, filePath: file }, { photo: true });
        if ('failure' in result) return { ...sent, unsent: { name: 'Foto', failure: result.failure } };
        file = result.stored;
        setChanged((all) => ({ ...all, [kind]: result.stored }));
      }
      if (file) sent.groups.push({ grupo: groupOf(kind), arquivos: [file] });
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
