import { RichText } from '#/components/RichText';
import { showRequestText } from '#/components/showRequestText';
import { mergeGroups } from '#/screens/Requests/files/fileGroups';
import { PhotoField } from '#/screens/Requests/files/PhotoField';
import { Slots } from '#/screens/Requests/files/Slots';
import { inOrder } from '#/screens/Requests/files/sentFiles';
import { useHolderPapers } from '#/screens/Requests/files/useHolderPapers';
import { usePhoto } from '#/screens/Requests/files/usePhoto';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow, useFlowText } from '#/screens/Requests/flows';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';

const step = 'FOTO';

/** The holder's photo. */
export default function PhotoStep() {
  const flow = useFlow();
  const { titular } = useFilling().order.pedido;
  const { title, text } = useFlowText(step);
  const photo = usePhoto(titular, step);
  const papers = useHolderPapers(step);
  const { busy, ...ways } = useStepSave({
    step,
    check: async () => {
      if (photo.face) return true;
      await showRequestText(await messageOf(flow, `${step}_CAMPOS_OBRIGATORIOS`));
      return false;
    },
    upload: inOrder(photo.upload, papers.upload),
    fill: ({ pedido, ...filled }, groups) => {
      const anexos = mergeGroups(titular.anexos, groups);
      return { ...filled, pedido: { ...pedido, titular: { ...pedido.titular, anexos } } };
    },
  });
  return (
    <RequestStep title={title} step={step} busy={busy} {...ways} {...papers.header}>
      <RichText>{text('texto1')}</RichText>
      <PhotoField {...photo} />
      <Slots slots={papers.slots} />
    </RequestStep>
  );
}
