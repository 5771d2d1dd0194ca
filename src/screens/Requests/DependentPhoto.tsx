/*
 * Takes the photo of one dependent, and the papers that prove it where an existing record is
 * edited. `useDependent` finds the person, `usePhoto` and `useAttachmentSlots` hold what was
 * chosen, and `useStepSave` joins their uploads and writes the result into the order. After
 * saving, the way leads back to the list.
 */
import { RichText } from '#/components/RichText';
import { showRequestText } from '#/components/showRequestText';
import { TolvText } from '#/components/tolvText';
import { DependentHead } from '#/screens/Requests/DependentHead';
import { changeDependent } from '#/screens/Requests/dependents';
import { mergeGroups } from '#/screens/Requests/fileGroups';
import { useFilling } from '#/screens/Requests/filling';
import { messageOf, useFlow, useFlowText } from '#/screens/Requests/flows';
import { kinshipOf } from '#/screens/Requests/kinship';
import { PhotoField } from '#/screens/Requests/PhotoField';
import { RequestStep } from '#/screens/Requests/RequestStep';
import { Slots } from '#/screens/Requests/Slots';
import { inOrder } from '#/screens/Requests/sentFiles';
import { hasAll } from '#/screens/Requests/tellMissing';
import { useAttachmentSlots } from '#/screens/Requests/useAttachmentSlots';
import { useDependent } from '#/screens/Requests/useDependent';
import { usePhoto } from '#/screens/Requests/usePhoto';
import { useStepSave } from '#/screens/Requests/useStepSave';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/** The last page of a dependent: the photo. */
export default function DependentPhoto() {
  const flow = useFlow();
  const { forms } = useFilling();
  // The empty record keeps the hooks below working when no dependent is found, since hooks can't
  // be skipped from one render to the next.
  const { id, dependent = {}, toList } = useDependent();
  const { text } = useFlowText('DEPENDENTE_FOTO');
  const photo = usePhoto(dependent, 'DEPENDENTE');
  // A new photo of somebody is proved like a new name.
  const papers = useAttachmentSlots(
    flow.edits && photo.isChanged ? (kinshipOf(forms, dependent.parentesco)?.anexos ?? []) : [],
    { step: 'DEPENDENTE', of: dependent },
  );
  const { busy, ...ways } = useStepSave({
    step: 'DEPENDENTE',
    draft: true,
    // The photo is asked for first. Papers are looked at only once there is a face, so that one
    // message appears at a time.
    check: async () => {
      if (photo.face) return hasAll(flow, papers.missing);
      await showRequestText(await messageOf(flow, 'FOTO_CAMPOS_OBRIGATORIOS'));
      return false;
    },
    upload: inOrder(photo.upload, papers.upload),
    // The new groups are merged into the attachments the dependent already has. `completo` is
    // added only in an editing flow and after the check; otherwise the spread of `false` adds
    // nothing and the earlier value stays.
    fill: (order, groups, isChecked) =>
      changeDependent(order, id, {
        anexos: mergeGroups(dependent.anexos, groups),
        ...(flow.edits && isChecked && { completo: true }),
      }),
    onSaved: toList,
  });
  return (
    <RequestStep title={StringUtils.formatFullSocialName(dependent)} busy={busy} {...ways}>
      <DependentHead page={3} kinship={dependent.parentesco} />
      <RichText>{text('texto1')}</RichText>
      <PhotoField {...photo} />
      <Slots slots={papers.slots} />
      <TolvText style={{ ...theme.text.body, textAlign: 'center' }}>
        Clique sobre a imagem para ver as ações para a foto
      </TolvText>
    </RequestStep>
  );
}
