import { type Attachment, type AttachmentGroup, FileAttachedForm } from '#/components/FileAttachedForm';
import type { HeaderBarProps } from '#/components/HeaderBar';
import { useLatePhoto } from '#/contexts/useLatePhoto';
import { isSameGroup } from '#/screens/Requests/files/fileGroups';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { type Sent, uploadToOrder } from '#/screens/Requests/uploadToOrder';
import { useStepState } from '#/screens/Requests/useStepState';
import type { Applicant, FileGroup, Step, StoredFile } from '#/services/requestRecords';
import type { PickedFile } from '#/utils/pickedFile';

const isPicked = (file: Attachment): file is PickedFile => !!file.filePath;

type Options = {
  step: Step;
  /** Whose documents these are. */
  of: Applicant | undefined;
  /** A group without a name of its own is left out. */
  onlyNamed?: boolean;
};

/**
 * The documents that a step asks for, a slot for each group. What somebody picks is sent with the step, and once:
 * the stored file then takes its place.
 */
export function useAttachmentSlots(codes: string[], { step, of, onlyNamed }: Options) {
  const { order, forms, tags } = useFilling();
  const name = `files/${codes}`;
  const [changed, setChanged] = useStepState<Record<string, Attachment[]>>(name, {});

  const slots = codes.flatMap((cod): AttachmentGroup[] => {
    const rule = forms.anexo.find((one) => isSameGroup(one.cod, cod));
    const tag = tags.find((one) => isSameGroup(one.cod, cod));
    if (!tag && onlyNamed) return [];
    return [
      { ...rule, cod, titulo: tag?.titulo || rule?.placeholder || 'Documento', tooltip: tag?.descricao },
    ];
  });
  const storedOf = (cod: string) => of?.anexos?.find(({ grupo }) => isSameGroup(grupo, cod));
  const filesOf = (cod: string): Attachment[] => changed[cod] ?? storedOf(cod)?.arquivos ?? [];
  const change = (cod: string, files: Attachment[]) => {
    const stored = storedOf(cod)?.arquivos ?? [];
    const isStored = (file: Attachment, i: number) => !file.isSelected && file.url === stored[i]?.url;
    const isAsBefore = files.length === stored.length && files.every(isStored);
    setChanged(({ [cod]: _, ...others }) => (isAsBefore ? others : { ...others, [cod]: files }));
  };

  const askFor = useLatePhoto(useStepState(`${name}/askedFor`, ''), (photo, cod) =>
    change(cod, [...filesOf(cod), { ...photo, type: cod }]),
  );

  const upload = async (): Promise<Sent> => {
    const groups: FileGroup[] = [];
    const unsent: Sent['unsent'] = [];
    for (const { cod } of slots) {
      // What nobody has touched stays as the request has it by then, under the name of its kind.
      if (!changed[cod] && [undefined, cod].includes(storedOf(cod)?.grupo)) continue;
      let files = filesOf(cod);
      for (const file of files.filter(isPicked)) {
        const sent = await uploadToOrder(order, step, file);
        if ('failure' in sent) {
          unsent.push({ name: file.name, failure: sent.failure });
          continue;
        }
        files = files.map((one) => (one === file ? sent.stored : one));
        change(cod, files);
      }
      const stored = files.filter((file) => !isPicked(file)).map(({ isSelected, ...file }) => file);
      groups.push({ grupo: cod, arquivos: stored as StoredFile[] });
    }
    return { groups, unsent };
  };

  const all = slots.flatMap(({ cod }) => filesOf(cod));
  const selected = all.filter(({ isSelected }) => isSelected).length;
  const changeAll = (to: (files: Attachment[]) => Attachment[]) => {
    for (const { cod } of slots) change(cod, to(filesOf(cod)));
  };
  const clear = () => changeAll((files) => files.map((file) => ({ ...file, isSelected: false })));
  const remove = () => changeAll((files) => files.filter(({ isSelected }) => !isSelected));

  return {
    slots: slots.map((item) => ({
      item,
      value: filesOf(item.cod),
      onChange: (files: Attachment[]) => change(item.cod, files),
      onAsking: (asking: boolean) => askFor(asking ? item.cod : ''),
    })),
    isEmpty: !all.length,
    /** Something was picked that no server has yet. */
    hasNew: all.some(isPicked),
    missing: slots.filter(({ cod }) => !filesOf(cod).length).map(({ titulo }) => titulo!),
    upload,
    /** The header bar while some files are selected. */
    header: selected
      ? ({
          title: `${selected} arquivo selecionado`,
          left: 'close',
          onLeft: clear,
          onBack: clear,
          right: [{ icon: 'trash-2', label: 'Excluir', onPress: remove }],
        } satisfies HeaderBarProps & { onBack: () => void })
      : {},
  };
}

/** The holder's personal papers. A change of data has them once they were asked for, for whoever comes back. */
export function useHolderPapers(step: Step) {
  const { kind, edits } = useFlow();
  const { passo, titular } = useFilling().order.pedido;
  const isGiven = titular.anexos?.some(({ grupo }) => grupo.includes('DOCUMENTO_PESSOAL'));
  const isShown = edits ? isGiven && passo !== step : step === 'DADOS_PESSOAIS';
  return useAttachmentSlots(isShown ? [`ANEXO_${kind}_DOCUMENTO_PESSOAL`] : [], { step, of: titular });
}

/** The documents that a step asks for. */
export const Slots = ({ slots }: Pick<ReturnType<typeof useAttachmentSlots>, 'slots'>) =>
  slots.map((slot) => <FileAttachedForm key={slot.item.cod} {...slot} />);
