import { appVersion, deviceDetails, deviceModel, osName } from '#/platform/device';
import { getDeviceId } from '#/platform/deviceId';
import { type Answer, isExpired, isLeft, mayBeDone } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest, Dependent, FileGroup, Step, StoredFile } from '#/services/requestRecords';
import { validateUrlContainsToken } from '#/utils/validations';

const ATTEMPTS = 4;

type Upload = {
  name: string;
  mime: string;
  /** Where it lies, or its content as a data address. */
  filePath: string;
  /** The code of its group. */
  type?: string;
  size?: number;
};

/** Tells the server which file was sent and from what kind of phone, for whoever looks into failures. */
async function log(id: CredentialRequest['id'], passo: Step, { name, mime, size, type }: Upload) {
  const device = {
    uniqueId: await getDeviceId(),
    model: deviceModel,
    systemName: osName,
    version: appVersion,
  };
  const typeFile = mime.startsWith('image/') ? 'IMAGE' : 'FILE';
  const log_data = { ...device, ...deviceDetails, file: { name, typeFile, mime, size, type } };
  await credentialRequest.logUpload({ path: { id }, body: { passo, origem: 'app', log_data } });
}

/** Another try at once would fail too. */
const isHopeless = (answer: Answer) =>
  isLeft(answer) || isExpired(answer) || (answer.kind === 'noAnswer' && answer.reason === 'timeout');

/** What the server says of a photo without a `message` is its last word. */
const isFinal = (answer: Answer) =>
  answer.kind !== 'noAnswer' &&
  !mayBeDone(answer) &&
  typeof answer.data === 'object' &&
  !answer.data?.message;

/** Sends a file into a request, with some tries. Returns what was stored, or the last failure. */
export async function uploadToOrder(
  { id, pedido }: CredentialRequest,
  step: Step,
  file: Upload,
  { photo = false, attempts = ATTEMPTS } = {},
): Promise<{ stored: StoredFile } | { failure: Answer }> {
  const { name, mime, filePath } = file;
  const send = photo ? credentialRequest.attachPhoto : credentialRequest.attach;
  const field = photo ? name.replace(/\.\w+$/, '') : name;
  for (let attempt = 1; ; attempt++) {
    const answer = await send({ path: { id }, file: { field, name, mime, filePath } });
    log(id, step, file);
    const stored = answer.kind === 'accepted' && answer.data[0];
    if (stored) {
      const url = validateUrlContainsToken(stored.url, pedido.titular.token ?? '');
      return { stored: mime.startsWith('image/') ? { ...stored, url } : stored };
    }
    if (attempt === attempts || isHopeless(answer) || (photo && isFinal(answer))) return { failure: answer };
  }
}

/** What became of the files that a step sends. */
export type SentFiles = {
  /** `of`: whose they are, if not of the person whom the page is about. */
  groups: (FileGroup & { of?: Pick<Dependent, 'id'> })[];
  /** What could not be sent, and why. */
  unsent: { name: string; failure: Answer }[];
};
