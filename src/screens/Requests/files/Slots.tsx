import { FileAttachedForm } from '#/components/FileAttachedForm';
import type { useAttachmentSlots } from '#/screens/Requests/files/useAttachmentSlots';

/** The documents that a step asks for. */
export const Slots = ({ slots }: Pick<ReturnType<typeof useAttachmentSlots>, 'slots'>) =>
  slots.map((slot) => <FileAttachedForm key={slot.item.cod} {...slot} />);
