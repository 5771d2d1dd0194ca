import { appVersion, deviceDetails, deviceModel, osName } from '#/platform/device';
import { getDeviceId } from '#/platform/deviceId';
import { type Answer, isExpired, isLeft } from '#/services/call';
import { credentialRequest } from '#/services/credentialRequest';
import type { CredentialRequest, Dependent, FileGroup, Step, StoredFile } from '#/services/requestRecords';
import { validateUrlContainsToken } from '#/utils/validations';

const ATTEMPTS = 4;

type Upload = {
  name: string;
  mime: string;
  /** Where it lies, or its content as a data address. */
  filePath: string;
  /** The code of the group that it belongs to. */
  type?: string;
  size?: number;
};

/** Tells whoever looks into failures which file went out, and from what kind of phone. */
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

/** A line that has carried nothing for a minute won't carry the same file at once. */
const isHopeless = (answer: Answer) =>
  isLeft(answer) || isExpired(answer) || (answer.kind === 'noAnswer' && answer.reason === 'timeout');

/** Sends a file into a request, again if need be. Gives what the request holds of it, or why it does not. */
export async function uploadToOrder(
  { id, pedido }: CredentialRequest,
  step: Step,
  file: Upload,
  { photo = false, attempts = ATTEMPTS } = {},
): Promise<{ stored: StoredFile } | { failure: Answer }> {
  const { name, mime, filePath } = file;
  const send = photo ? credentialRequest.attachPhoto : credentialRequest.attach;
  for (let attempt = 1; ; attempt++) {
    const answer = await send({ path: { id }, file: { field: name, name, mime, filePath } });
    log(id, step, file);
    const stored = answer.kind === 'accepted' && answer.data[0];
    if (stored) {
      const url = validateUrlContainsToken(stored.url, pedido.titular.token ?? '');
      return { stored: mime.startsWith('image/') ? { ...stored, url } : stored };
    }
    if (attempt === attempts || isHopeless(answer)) return { failure: answer };
  }
}

/** What became of the files that a step sends. */
export type Sent = {
  /** Those of somebody else than whom the page is about say whose they are. */
  groups: (FileGroup & { of?: Pick<Dependent, 'id'> })[];
  /** What could not be sent, and why. */
  unsent: { name: string; failure: Answer }[];
};
