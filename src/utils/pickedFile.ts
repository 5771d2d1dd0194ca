import { strings } from '#/utils/strings';

const { imageType, cameraType, fileType } = strings.dataMedicalInscription;
const labels: Record<string, string> = { IMAGE: imageType, CAMERA: cameraType, FILE: fileType };

/** The kinds of file that a member attaches. */
export const FileType = {
  image: 'IMAGE',
  camera: 'CAMERA',
  file: 'FILE',
  getText: (type: string | undefined) => labels[type ?? ''] ?? '',
} as const;

/** A file that the member has chosen on the device. */
export type PickedFile = {
  name: string;
  filePath: string;
  /** The content as a data address; empty for a document, which is read when it is sent. */
  base64: string;
  typeFile: 'IMAGE' | 'FILE';
  isSelected: boolean;
  mime: string;
  /** Bytes. */
  size: number;
};

export const pickedFile = (file: Omit<PickedFile, 'typeFile' | 'isSelected'>): PickedFile => ({
  ...file,
  typeFile: file.mime.startsWith('image/') ? FileType.image : FileType.file,
  isSelected: false,
});
