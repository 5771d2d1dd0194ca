import type { ComponentProps } from 'react';
import { type Attachment, FileAttachedForm } from '#/components/FileAttachedForm';
import type { HeaderBarProps } from '#/components/HeaderBar';
import { useLatePhoto } from '#/contexts/useLatePhoto';
import { isSameGroup } from '#/screens/Requests/files/fileGroups';
import type { Demand, Whom } from '#/screens/Requests/files/readRefusal';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import { type Sent, uploadToOrder } from '#/screens/Requests/uploadToOrder';
import { useStepState } from '#/screens/Requests/useStepState';
import type { Dependent, Step, StoredFile } from '#/services/requestRecords';
import type { PickedFile } from '#/utils/pickedFile';

const isPicked = (file: Attachment): file is PickedFile => !!file.filePath;

/** Somebody's documents of one group, as a page shows them. */
export type Slot = ComponentProps<typeof FileAttachedForm> & {
  of: Whom | undefined;
  /** What the request holds already. */
  kept: Attachment[];
  isToSend: boolean;
};

/**
 * The papers that a page asks for, by their `codes`: of a dependent, or else of the holder. Beside them are those that a
 * refused save has `asked` for, of anybody. What was picked or deleted is held by whose it is until a save has it.
 */
export function usePapers(step: Step, of: Whom | undefined, codes: string[], demand?: Demand) {
  const { kind } = useFlow();
  const { order, forms, tags } = useFilling();
  const { titular, dependentes } = order.pedido;
  const [changed, setChanged] = useStepState<Record<string, Attachment[]>>('papers', {});
  const askFor = useLatePhoto(useStepState('papers/askedFor', ''), (photo, place) => {
    const [id, cod = ''] = place.split('/');
    const { value, onChange } = slotOf(id ? { id: Number(id) } : of, cod);
    onChange([...value, { ...photo, type: cod }]);
  });

  function slotOf(whom: Whom | undefined, cod: string): Slot {
    const rule = forms.anexo.find((one) => isSameGroup(one.cod, cod));
    const tag = tags.find((one) => isSameGroup(one.cod, cod));
    const titulo = tag?.titulo || rule?.placeholder || 'Documento';

    const person = whom ? dependentes.find(({ id }) => id === whom.id) : titular;
    const stored = person?.anexos?.find(({ grupo }) => isSameGroup(grupo, cod));
    const held: Attachment[] = stored?.arquivos ?? [];
    const isHeld = ({ url }: Attachment) => held.some((file) => file.url === url);
    // Whoever is new gets a number while the page is open.
    const place = `${whom?.id === of?.id ? '' : whom?.id}/${cod}`;
    const value = changed[place] ?? held;
    return {
      of: whom,
      item: { ...rule, cod, titulo, tooltip: tag?.descricao },
      value,
      kept: value.filter(isHeld),
      // What nobody has touched stays as the request has it by then, under the name of its kind.
      isToSend: !!changed[place] || (stored?.grupo ?? cod) !== cod,
      onChange: (files) => {
        const isAsBefore =
          files.length === held.length && files.every((one) => !one.isSelected && isHeld(one));
        setChanged(({ [place]: _, ...others }) => (isAsBefore ? others : { ...others, [place]: files }));
      },
      onAsking: (asking) => askFor(asking ? place : ''),
    };
  }
  const slotsOf = (whom: Dependent | undefined, which?: string[]) => {
    const usual = whom ? kinshipOf(forms, whom.parentesco)?.anexos : [`ANEXO_${kind}_DOCUMENTO_PESSOAL`];
    return (which ?? usual ?? []).map((cod) => slotOf(whom, cod));
  };

  const asked = demand ? slotsOf(demand.of, demand.codes) : [];

  /** What somebody picks is sent with the step, and once: the stored file then takes its place. */
  const upload = async (): Promise<Sent> => {
    const sent: Sent = { groups: [], unsent: [] };
    const own = slotsOf(of, [...new Set([...codes, ...asked.map(({ item }) => item.cod)])]);
    const others = dependentes.filter(({ id }) => id !== of?.id).flatMap((one) => slotsOf(one));
    for (const { of, item, value, isToSend, onChange } of [...own, ...others]) {
      if (!isToSend) continue;
      let files = value;
      for (const file of files.filter(isPicked)) {
        const result = await uploadToOrder(order, step, file);
        if ('failure' in result) {
          sent.unsent.push({ name: file.name, failure: result.failure });
          continue;
        }
        files = files.map((one) => (one === file ? result.stored : one));
        onChange(files);
      }
      const stored = files.filter((file) => !isPicked(file)).map(({ isSelected, ...file }) => file);
      sent.groups.push({ of, grupo: item.cod, arquivos: stored as StoredFile[] });
    }
    return sent;
  };
  return { own: slotsOf(of, codes), asked, upload };
}

/** The holder's personal papers. A change of data has them once they were asked for, for whoever comes back. */
export function useHolderPapers(step: Step) {
  const { kind, edits } = useFlow();
  const { passo, titular } = useFilling().order.pedido;
  const isGiven = titular.anexos?.some(({ grupo }) => grupo.includes('DOCUMENTO_PESSOAL'));
  const isShown = edits ? isGiven && passo !== step : step === 'DADOS_PESSOAIS';
  return isShown ? [`ANEXO_${kind}_DOCUMENTO_PESSOAL`] : [];
}

/** The names of the documents that are still to be attached. */
export const missingIn = (slots: Slot[]) =>
  slots.filter(({ value }) => !value.length).map(({ item }) => item.titulo!);

/** The header bar while some files are selected. */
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

export const Slots = ({ slots }: { slots: Slot[] }) =>
  slots.map((slot) => <FileAttachedForm key={slot.item.cod} {...slot} />);
