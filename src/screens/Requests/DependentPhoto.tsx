import { RichText } from '#/components/RichText';
import { showRequestText } from '#/components/showRequestText';
import { TolvText } from '#/components/tolvText';
import { DependentHead } from '#/screens/Requests/DependentHead';
import { changeDependent } from '#/screens/Requests/dependents';
import { mergeGroups } from '#/screens/Requests/fileGroups';
import { messageOf, useFlow } from '#/screens/Requests/flows';
import { PhotoField } from '#/screens/Requests/PhotoField';
import { RequestStep } from '#/screens/Requests/RequestStep';
import { useDependent } from '#/screens/Requests/useDependent';
import { usePhoto } from '#/screens/Requests/usePhoto';
import { useStepSave } from '#/screens/Requests/useStepSave';
import { useScreenText } from '#/store/texts';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/** The last page of a dependent: the photo. */
export default function DependentPhoto() {
  const flow = useFlow();
  const { id, dependent = {}, toList } = useDependent();
  const { text } = useScreenText(`${flow.screens}_DEPENDENTE_FOTO`);
  const photo = usePhoto(dependent, 'DEPENDENTE');
  const { busy, ...ways } = useStepSave({
    step: 'DEPENDENTE',
    draft: true,
    check: async () => {
      if (photo.face) return true;
      await showRequestText(await messageOf(flow, 'FOTO_CAMPOS_OBRIGATORIOS'));
      return false;
    },
    upload: photo.upload,
    fill: (order, groups) => changeDependent(order, id, { anexos: mergeGroups(dependent.anexos, groups) }),
    onSaved: toList,
  });
  return (
    <RequestStep title={StringUtils.formatFullSocialName(dependent)} busy={busy} {...ways}>
      <DependentHead page={3} kinship={dependent.parentesco} />
      <RichText>{text('texto1')}</RichText>
      <PhotoField {...photo} />
      <TolvText style={{ ...theme.text.body, textAlign: 'center' }}>
        Clique sobre a imagem para ver as ações para a foto
      </TolvText>
    </RequestStep>
  );
}
