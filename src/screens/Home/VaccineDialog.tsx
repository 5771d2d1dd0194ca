import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Dialog } from '#/components/Dialog';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { tell } from '#/components/tell';
import { exhibitionService } from '#/services/credential';
import { useAnswer } from '#/services/query';
import { getBlobGeneral } from '#/store/texts';
import { theme } from '#/utils/theme';

/** Asks for the vaccination term to be accepted, at every arrival until it is. */
export function VaccineDialog() {
  const [closed, setClosed] = useState(false);
  const [checked, setChecked] = useState(false);
  const accepted = useAnswer(exhibitionService.fetchVaccineTerms);
  const missing = accepted.error?.kind === 'refused' && accepted.error.status === 404;
  const { data: text } = useQuery({
    queryKey: ['vaccineText'],
    queryFn: () => getBlobGeneral('COD_MENSAGEM_INICIAL_APLICATIVO', { cod: '' }),
    enabled: missing,
  });

  /** The tick accepts the term, whichever way the dialog is left. */
  const close = async () => {
    setClosed(true);
    if (!checked) return;
    const answer = await exhibitionService.postVaccineTerms();
    if (answer.kind === 'accepted') return;
    // An answer that got lost may have been a yes.
    if ((await exhibitionService.fetchVaccineTerms()).kind !== 'accepted') await tell(answer);
  };

  if (!missing || !text?.conteudo1) return null;
  return (
    <Dialog
      visible={!closed}
      title={text.titulo}
      onDismiss={close}
      buttons={[{ title: String(text.textoBotao ?? 'Continuar'), onPress: close }]}
    >
      <RichText style={theme.text.large}>{String(text.conteudo1)}</RichText>
      <CheckBox label={String(text.conteudo2 ?? 'Estou ciente')} checked={checked} onChange={setChecked} />
    </Dialog>
  );
}
