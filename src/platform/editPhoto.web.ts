import { strings } from '#/utils/strings';
import { browserDialog } from './systemAlert.web';
import { toast } from './toast.web';

/** The smallest part of a side that can be kept. */
const LEAST = 0.25;

/** An iPhone's canvas holds no more pixels, while its photos have up to three times as many. */
const MOST = 4096 ** 2;

/**
 * The member drags the corners to what matters. Gives that part as a JPEG, as the phone does, or nothing when
 * the member gave up.
 */
export async function editPhoto(photo: File): Promise<File | null> {
  const image = new Image();
  image.src = URL.createObjectURL(photo);
  try {
    await image.decode();
    const kept = await chooseFrame(image);
    return kept && (await cut(image, kept, photo.name).catch(notCut));
  } finally {
    URL.revokeObjectURL(image.src);
  }
}

/** A browser short of memory gives no picture. The whole photo would show what was cut off. */
function notCut() {
  toast('Não foi possível cortar a foto. Tente de novo.');
  return null;
}

/** Where the kept part begins and ends on each side, from 0 to 1. */
type Frame = { x: [number, number]; y: [number, number] };

async function chooseFrame(image: HTMLImageElement): Promise<Frame | null> {
  const kept: Frame = { x: [0, 1], y: [0, 1] };
  const stage = document.createElement('div');
  stage.style.cssText = 'position:relative;width:fit-content;margin:auto;overflow:hidden;touch-action:none';
  image.style.cssText = 'display:block;max-width:100%;max-height:60vh';
  image.alt = '';
  image.draggable = false;
  const frame = document.createElement('div');
  frame.style.cssText = 'position:absolute;box-shadow:0 0 0 2000px #0009';
  const place = () => {
    const [left, right] = kept.x;
    const [top, bottom] = kept.y;
    frame.style.inset = [top, 1 - right, 1 - bottom, left].map((part) => `${part * 100}%`).join(' ');
  };
  const move = (side: [number, number], end: 0 | 1, to: number) => {
    side[end] = end ? Math.min(1, Math.max(side[0] + LEAST, to)) : Math.max(0, Math.min(side[1] - LEAST, to));
  };
  for (const x of [0, 1] as const) {
    for (const y of [0, 1] as const) {
      const corner = document.createElement('div');
      const [beside, above] = [x ? 'right' : 'left', y ? 'bottom' : 'top'];
      corner.style.cssText = `position:absolute;${beside}:0;${above}:0;width:min(48px,50%);height:min(48px,50%);box-sizing:border-box;border:0 solid #FFC90D;border-${beside}-width:6px;border-${above}-width:6px`;
      corner.onpointerdown = ({ pointerId }) => corner.setPointerCapture(pointerId);
      corner.onpointermove = ({ pointerId, clientX, clientY }) => {
        if (!corner.hasPointerCapture(pointerId)) return;
        const { left, top, width, height } = stage.getBoundingClientRect();
        move(kept.x, x, (clientX - left) / width);
        move(kept.y, y, (clientY - top) / height);
        place();
      };
      frame.append(corner);
    }
  }
  place();
  stage.append(image, frame);
  const use = 'Usar foto';
  const pressed = await browserDialog(strings.renewCredential.titleCropImage, stage, ['Cancelar', use]);
  return pressed === use ? kept : null;
}

async function cut(image: HTMLImageElement, { x, y }: Frame, name: string): Promise<File> {
  const { naturalWidth: width, naturalHeight: height } = image;
  const wide = Math.round((x[1] - x[0]) * width);
  const high = Math.round((y[1] - y[0]) * height);
  const scale = Math.min(1, Math.sqrt(MOST / (wide * high)));
  const canvas = document.createElement('canvas');
  canvas.width = Math.floor(wide * scale);
  canvas.height = Math.floor(high * scale);
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#FFF';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.scale(scale, scale);
  context.drawImage(image, -x[0] * width, -y[0] * height);
  const jpeg = await new Promise<Blob>((resolve) =>
    canvas.toBlob((blob) => resolve(blob!), 'image/jpeg', 0.5),
  );
  return new File([jpeg], name.replace(/\.\w+$/, '.jpg'), { type: jpeg.type });
}
