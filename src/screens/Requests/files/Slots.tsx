import { type Attachment, FileAttachedForm } from '#/components/FileAttachedForm';
import type { HeaderBarProps } from '#/components/HeaderBar';
import type { Slot } from '#/screens/Requests/files/usePapers';

/** Documents to be attached. */
export const Slots = ({ slots }: { slots: Slot[] }) =>
  slots.map((slot) => <FileAttachedForm key={slot.item.cod} {...slot} />);

/** The names of the documents that are still missing. */
export const missingIn = (slots: Slot[]) =>
  slots.filter(({ value }) => !value.length).map(({ item }) => item.titulo!);

/** The header bar while some files are selected: it offers to delete them. */
export function selectionHeader(slots: Slot[]) {
  const selected = slots.flatMap(({ value }) => value.filter(({ isSelected }) => isSelected)).length;
  const changeAll = (to: (files: Attachment[]) => Attachment[]) => () => {
    for (const { value, onChange } of slots) onChange(to(value));
  };
  const clear = changeAll((files) => files.map((file) => ({ ...file, isSelected: false })));
  const remove = changeAll((files) => files.filter(({ isSelected }) => !isSelected));
  if (!selected) return;
  return {
    title: `${selected} arquivo selecionado`,
    left: 'close',
    onLeft: clear,
    onBack: clear,
    right: [{ icon: 'trash-2', label: 'Excluir', onPress: remove }],
  } satisfies HeaderBarProps & { onBack: () => void };
}
