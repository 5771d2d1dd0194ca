import { useAttachmentSlots } from '#/screens/Requests/files/useAttachmentSlots';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import type { Step } from '#/services/requestRecords';

/** The holder's personal papers. A change of data has them once they were asked for, for whoever comes back. */
export function useHolderPapers(step: Step) {
  const { kind, edits } = useFlow();
  const { passo, titular } = useFilling().order.pedido;
  const isGiven = titular.anexos?.some(({ grupo }) => grupo.includes('DOCUMENTO_PESSOAL'));
  const isShown = edits ? isGiven && passo !== step : step === 'DADOS_PESSOAIS';
  return useAttachmentSlots(isShown ? [`ANEXO_${kind}_DOCUMENTO_PESSOAL`] : [], { step, of: titular });
}
