import { RichText } from '#/components/RichText';
import { showRequestText } from '#/components/showRequestText';
import { TolvText } from '#/components/tolvText';
import { DependentHead } from '#/screens/Requests/dependents/DependentHead';
import { useDependent } from '#/screens/Requests/dependents/useDependent';
import { PhotoField } from '#/screens/Requests/files/PhotoField';
import { Slots, useAttachmentSlots } from '#/screens/Requests/files/papers';
import { usePhoto, usePhotoText } from '#/screens/Requests/files/photos';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { changeDependent } from '#/screens/Requests/people/changePeople';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { hasAll } from '#/screens/Requests/steps/tellMissing';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/** The last page of a dependent: the photo. */
export default function DependentPhoto() {
  const flow = useFlow();
  const { forms } = useFilling();
  const { id, dependent = {}, toList } = useDependent();
  const { text } = usePhotoText(dependent, 'DEPENDENTE_FOTO');
  const photo = usePhoto(dependent, 'DEPENDENTE');
  // A new photo of somebody is proved like a new name.
  const papers = useAttachmentSlots(
    (flow.edits && photo.isChanged && kinshipOf(forms, dependent.parentesco)?.anexos) || [],
    { step: 'DEPENDENTE', of: dependent },
  );
  const ways = useStepSave({
    step: 'DEPENDENTE',
    of: dependent,
    check: async () => {
      if (photo.face) return hasAll(flow, papers.missing);
      await showRequestText(
        await messageOf(flow, `${flow.edits ? 'DEPENDENTE_' : ''}FOTO_CAMPOS_OBRIGATORIOS`),
      );
      return false;
    },
    uploads: [photo.upload, papers.upload],
    fill: (order) =>
      flow.edits ? changeDependent(order, id, { completo: !!photo.face && !papers.missing.length }) : order,
    onSaved: toList,
  });
  return (
    <RequestStep title={StringUtils.formatFullSocialName(dependent)} {...ways}>
      <DependentHead page={3} kinship={dependent.parentesco} leave={ways.leave} />
      <RichText>{text('texto1')}</RichText>
      <PhotoField {...photo} />
      <TolvText style={{ ...theme.text.body, textAlign: 'center' }}>
        Clique sobre a imagem para ver as ações para a foto
      </TolvText>
      <Slots slots={papers.slots} />
    </RequestStep>
  );
}
