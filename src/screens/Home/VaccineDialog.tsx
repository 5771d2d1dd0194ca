import { useState } from 'react';
import { Dialog } from '#/components/Dialog';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { tell } from '#/contexts/tell';
import { saysYes } from '#/services/call';
import { exhibitionService } from '#/services/credential';
import { useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

/** Asks the person to accept the vaccination term, at every arrival until they have. */
export function VaccineDialog() {
  const [closed, setClosed] = useState(false);
  const [checked, setChecked] = useState(false);
  const accepted = useAnswer(exhibitionService.fetchVaccineTerms);
  const missing = accepted.error?.kind === 'refused' && accepted.error.status === 404;
  const { title, text } = useScreenText(missing ? 'COD_MENSAGEM_INICIAL_APLICATIVO' : '', 'general');

  /** If the box is ticked, the term is accepted, however the dialog is closed. */
  const close = async () => {
    setClosed(true);
    if (!checked) return;
    const answer = await exhibitionService.postVaccineTerms();
    if (saysYes(answer)) return;
    // If the answer got lost, the term may have been accepted.
    if ((await exhibitionService.fetchVaccineTerms()).kind !== 'accepted') await tell(answer);
  };

  if (!text('conteudo1')) return null;
  return (
    <Dialog
      visible={!closed}
      title={title}
      onDismiss={close}
      buttons={[{ title: text('textoBotao') || 'Continuar', onPress: close }]}
    >
      <RichText style={theme.text.large}>{text('conteudo1')}</RichText>
      <CheckBox label={text('conteudo2') || 'Estou ciente'} checked={checked} onChange={setChecked} />
    </Dialog>
  );
}
