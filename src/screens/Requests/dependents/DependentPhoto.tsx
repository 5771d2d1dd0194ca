/*
 * Shows the photo of the dependent in the route, lets it be replaced, and goes back to the list
 * once the step is saved. `usePhoto` holds the picture and its upload; the save step takes the
 * upload along and, in a change of data, also records whether the dependent is complete.
 */
import { RichText } from '#/components/RichText';
import { changeDependent } from '#/screens/Requests/changeRequest';
import { DependentHead } from '#/screens/Requests/dependents/DependentHead';
import { useDependent } from '#/screens/Requests/dependents/useDependent';
import { PhotoField } from '#/screens/Requests/files/PhotoField';
import { usePhoto, usePhotoText } from '#/screens/Requests/files/photos';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import { showRequestText } from '#/screens/Requests/showRequestText';
import { RequestStep } from '#/screens/Requests/steps/RequestStep';
import { useStepSave } from '#/screens/Requests/steps/useStepSave';
import { StringUtils } from '#/utils/StringUtils';

/** The last page of a dependent: the photo. */
export default function DependentPhoto() {
  const flow = useFlow();
  const { forms } = useFilling();
  const { id, dependent = {}, toList } = useDependent();
  const { text } = usePhotoText(dependent, 'DEPENDENTE_FOTO');
  const photo = usePhoto(dependent, 'DEPENDENTE');
  // Papers are asked only in a change of data and only if the photo was changed; an untouched
  // photo needs no proof.
  const ways = useStepSave({
    step: 'DEPENDENTE',
    of: dependent,
    // A changed photo needs the same documents as a changed name.
    papers: flow.edits && photo.isChanged ? kinshipOf(forms, dependent.parentesco)?.anexos : [],
    // Without a face the step stops. The key of the message differs by flow:
    // `DEPENDENTE_FOTO_CAMPOS_OBRIGATORIOS` in a change of data, `FOTO_CAMPOS_OBRIGATORIOS`
    // otherwise.
    check: async () => {
      if (photo.face) return true;
      await showRequestText(
        await messageOf(flow, `${flow.edits ? 'DEPENDENTE_' : ''}FOTO_CAMPOS_OBRIGATORIOS`),
      );
      return false;
    },
    uploads: [photo.upload],
    // As the last page, this one settles `completo`: a photo with one paper still lacking gives
    // false. Other flows leave the request as it is.
    fill: (order, lacking) =>
      flow.edits ? changeDependent(order, id, { completo: !!photo.face && !lacking.length }) : order,
    onSaved: toList,
  });
  return (
    <RequestStep title={StringUtils.formatFullSocialName(dependent)} {...ways}>
      <DependentHead page={3} kinship={dependent.parentesco} leave={ways.leave} />
      <RichText>{text('texto1')}</RichText>
      <PhotoField {...photo} />
    </RequestStep>
  );
}
