import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { showDialog } from '#/components/dialogs';
import { RichText } from '#/components/RichText';
import { TermDialog } from '#/components/TermDialog';
import { exhibitionService } from '#/services/credential';
import { useAnswer } from '#/services/query';
import { explain } from '#/store/explain';
import { getBlobGeneral } from '#/store/texts';
import { theme } from '#/utils/theme';

/** Asks for the vaccination term to be accepted, at every arrival until it is. */
export function VaccineDialog() {
  const [closed, setClosed] = useState(false);
  const accepted = useAnswer(['vaccineTerm'], (signal) => exhibitionService.fetchVaccineTerms({ signal }));
  const missing = accepted.error?.kind === 'refused' && accepted.error.status === 404;
  const { data: text } = useQuery({
    queryKey: ['vaccineText'],
    queryFn: () => getBlobGeneral('COD_MENSAGEM_INICIAL_APLICATIVO', { cod: '' }),
    enabled: missing,
  });

  const accept = async () => {
    const answer = await exhibitionService.postVaccineTerms();
    setClosed(true);
    if (answer.kind !== 'accepted') await showDialog(await explain(answer));
  };

  if (!missing || !text?.conteudo1) return null;
  return (
    <TermDialog
      visible={!closed}
      title={text.titulo ?? ''}
      ready
      checkboxLabel={String(text.conteudo2 ?? 'Estou ciente')}
      button={String(text.textoBotao ?? 'Continuar')}
      onAccept={accept}
      onClose={() => setClosed(true)}
    >
      <RichText style={theme.text.large}>{String(text.conteudo1)}</RichText>
    </TermDialog>
  );
}
