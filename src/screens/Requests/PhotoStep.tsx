/*
 * Lets the holder choose a photo, uploads it and merges the stored files into the holder's
 * attachments. `usePhoto` keeps the choice and supplies the upload, and `useStepSave` ties these
 * to the buttons of the page.
 */
import { RichText } from '#/components/RichText';
import { showRequestText } from '#/components/showRequestText';
import { mergeGroups } from '#/screens/Requests/fileGroups';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { PhotoField } from '#/screens/Requests/PhotoField';
import { RequestStep } from '#/screens/Requests/RequestStep';
import { usePhoto } from '#/screens/Requests/usePhoto';
import { useStepSave } from '#/screens/Requests/useStepSave';
import { useScreenText } from '#/store/texts';

/**
 * Names the step and also builds the text keys, such as `FOTO_CAMPOS_OBRIGATORIOS` for a missing
 * photo.
 */
const step = 'FOTO';

/** The holder's photo. */
export default function PhotoStep() {
  const flow = useFlow();
  const { titular } = useFilling().order.pedido;
  const { title, text } = useScreenText(`${flow.screens}_${step}`);
  const photo = usePhoto(titular, step);
  const { busy, ...ways } = useStepSave({
    step,
    check: async () => {
      if (photo.face) return true;
      await showRequestText(await messageOf(flow, `${step}_CAMPOS_OBRIGATORIOS`));
      return false;
    },
    upload: photo.upload,
    // Only `anexos` is replaced. The other fields of the holder and of the request are copied over
    // as they are.
    fill: ({ pedido, ...filled }, groups) => {
      const anexos = mergeGroups(titular.anexos, groups);
      return { ...filled, pedido: { ...pedido, titular: { ...pedido.titular, anexos } } };
    },
  });
  return (
    <RequestStep title={title} step={step} busy={busy} {...ways}>
      <RichText>{text('texto1')}</RichText>
      <PhotoField {...photo} />
    </RequestStep>
  );
}
