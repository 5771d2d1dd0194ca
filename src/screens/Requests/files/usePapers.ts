import { type ComponentProps, useEffect } from 'react';
import type { Attachment, FileAttachedForm } from '#/components/FileAttachedForm';
import { useLatePhoto } from '#/contexts/useLatePhoto';
import { isSameGroup } from '#/screens/Requests/files/fileGroups';
import type { Demand, Whom } from '#/screens/Requests/files/readRefusal';
import { type SentFiles, uploadToOrder } from '#/screens/Requests/files/uploadToOrder';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import { useStepState } from '#/screens/Requests/steps/useStepState';
import type { Dependent, Step, StoredFile } from '#/services/requestRecords';
import type { PickedFile } from '#/utils/pickedFile';

const isPicked = (file: Attachment): file is PickedFile => !!file.filePath;

/** One kind of document of one person, as `FileAttachedForm` shows it: the files that are there, and room for more. */
export type Slot = ComponentProps<typeof FileAttachedForm> & {
  of: Whom | undefined;
  /** Those of its files that the request holds already. */
  kept: Attachment[];
  /** What stood here when its document was asked for. */
  before: Attachment[];
  isToSend: boolean;
};

/**
 * The documents of a page. `own` are those that it asks for by their `codes`, of the dependent `of` or else of the holder.
 * `asked` are those that the server demanded, of anybody. `upload` sends what was picked. Until the page is saved, what was
 * picked or deleted is held in `changed`, by person and code.
 */
export function usePapers(step: Step, of: Whom | undefined, codes: string[], demand?: Demand) {
  const { kind } = useFlow();
  const { order, forms, tags } = useFilling();
  const { titular, dependentes } = order.pedido;
  const [changed, setChanged] = useStepState<Record<string, Attachment[]>>('papers', {});
  // As it was when documents were asked for. It outlives the app, and what is saved forgets it.
  const [before, setBefore] = useStepState<{ changed?: typeof changed }>('papers/before', {});
  const askedOf = demand && `${demand.of?.id}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is changed from then on belongs to the demand
  useEffect(() => {
    if (!askedOf) return;
    setBefore((held) => (held.changed ? held : { changed }));
    return () => setBefore({});
  }, [askedOf]);
  const askFor = useLatePhoto(useStepState('papers/askedFor', ''), (photo, place) => {
    const [id, cod = ''] = place.split('/');
    const { value, onChange } = slotOf(id ? { id: Number(id) } : of, cod);
    onChange([...value, { ...photo, type: cod }]);
  });

  function slotOf(whom: Whom | undefined, cod: string): Slot {
    const rule = forms.anexo.find((one) => isSameGroup(one.cod, cod));
    const tag = tags.find((one) => isSameGroup(one.cod, cod));
    const titulo = tag?.titulo || rule?.placeholder || 'Documento';

    const listed = whom?.id === of?.id ? of : dependentes.find(({ id }) => id === whom?.id);
    const person = whom ? listed : titular;
    const stored = person?.anexos?.find(({ grupo }) => isSameGroup(grupo, cod));
    const held: Attachment[] = stored?.arquivos ?? [];
    const isHeld = ({ url }: Attachment) => held.some((file) => file.url === url);
    // The person of the page has no id here: somebody new gets one while the page is open.
    const place = `${whom?.id === of?.id ? '' : whom?.id}/${cod}`;
    const value = changed[place] ?? held;
    return {
      of: whom,
      item: { ...rule, cod, titulo, tooltip: tag?.descricao },
      value,
      kept: value.filter(isHeld),
      before: (before.changed ?? changed)[place] ?? held,
      // A group that nobody has changed is only sent if this flow has another code for it.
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

  /** Sends each picked file once: the stored one then takes its place, also if the save fails afterwards. */
  const upload = async (): Promise<SentFiles> => {
    const sent: SentFiles = { groups: [], unsent: [] };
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

/** The codes of the holder's documents on this step. A change of data shows them only after the server asked for them. */
export function useHolderPapers(step: Step) {
  const { kind, edits } = useFlow();
  const { passo, titular } = useFilling().order.pedido;
  const isGiven = titular.anexos?.some(({ grupo }) => grupo.includes('DOCUMENTO_PESSOAL'));
  const isShown = edits ? isGiven && passo !== step : step === 'DADOS_PESSOAIS';
  return isShown ? [`ANEXO_${kind}_DOCUMENTO_PESSOAL`] : [];
}
