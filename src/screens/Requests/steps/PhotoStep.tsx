/*
 * Asks for the holder's photo and hands it over for upload when the step is saved. usePhoto holds
 * the state of the photo: its fields feed PhotoField, its face decides whether the step may go on,
 * and its upload goes to useStepSave beside the papers.
 */
import { RichText } from '#/components/RichText';
import { PhotoField } from '#/screens/Requests/files/PhotoField';
import { usePhoto, usePhotoText } from '#/screens/Requests/files/photos';
import { useHolderPapers } from '#/screens/Requests/files/usePapers';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { showRequestText } from '#/screens/Requests/showRequestText';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';

const step = 'FOTO';

/** The holder's photo. */
export default function PhotoStep() {
  const flow = useFlow();
  const { titular } = useFilling().order.pedido;
  const { title, text } = usePhotoText(titular, step);
  const photo = usePhoto(titular, step);
  const ways = useStepSave({
    step,
    papers: useHolderPapers(step),
    // Without a face, the message is awaited before false is returned, so the check does not
    // settle until showRequestText has.
    check: async () => {
      if (photo.face) return true;
      await showRequestText(await messageOf(flow, `${step}_CAMPOS_OBRIGATORIOS`));
      return false;
    },
    uploads: [photo.upload],
  });
  return (
    <RequestStep title={title} step={step} {...ways}>
      <RichText>{text('texto1')}</RichText>
      <PhotoField {...photo} />
    </RequestStep>
  );
}
