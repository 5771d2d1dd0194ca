import { Answered } from '#/components/Answered';
import { showDialog } from '#/components/dialogs';
import { leaveAccount } from '#/components/leaveAccount';
import { RichText } from '#/components/RichText';
import { TermDialog } from '#/components/TermDialog';
import { refreshScienceTerm } from '#/contexts/openOrder';
import { keyValue } from '#/platform/keyValue';
import { CardBox } from '#/screens/Credential/CardBox';
import { orderTime } from '#/screens/Credential/renewalAction';
import { credentialRequest, type ScienceTerm } from '#/services/credentialRequest';
import { useAnswer } from '#/services/query';
import { fill } from '#/store/displayForm';
import { fetchRenewalTerm } from '#/store/terms';
import { getBlobRenewAccreditationMessage, useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { keyStorage } from '#/utils/keyStorage';
import { routesName } from '#/utils/routesName';

type Props = {
  term: ScienceTerm;
  open: boolean;
  setOpen: (open: boolean) => void;
  /** A visitor is told in other words. */
  inVisitor?: boolean;
};

/** Asks a member whom somebody's request names to accept its term, which enables the new credential. */
export function TermBox({ term, open, setOpen, inVisitor }: Props) {
  const box = useScreenText(
    inVisitor
      ? 'TELA_CREDENCIAMENTO_VISITANTE_DEPENDENTE_ACEITAR_TERMO'
      : 'TELA_RENOVACAO_CREDENCIAL_PENDENTE_ACEITE',
  );
  const details = useScreenText('TELA_RENOVACAO_INFORMACOES_HABILITACAO');
  const agreement = useScreenText('TELA_RENOVACAO_INFORMACOES_HABILITACAO_ACEITE');
  const page = useAnswer(fetchRenewalTerm, {}, { enabled: open });

  const accept = async () => {
    const answer = await credentialRequest.acceptScienceTerm({ path: { id: term.id } });
    setOpen(false);
    if (answer.kind !== 'accepted') {
      const message = answer.kind === 'refused' && answer.data?.message;
      await showDialog({
        title: 'Atenção',
        messageDescription: message || 'Não foi possível aceitar o termo.',
      });
      return;
    }
    await keyValue.set(keyStorage.orderTermAccepted, dateUtils.getDate(new Date()));
    const text = await getBlobRenewAccreditationMessage('COD_RENOVACAO_CREDENCIAL_HABILITADA');
    const choice = await showDialog({
      title: text.titulo ?? '',
      messageDescription: text.messageDescription ?? '',
      actionButtonText: text.botao,
    });
    // The next log-in brings the new credential.
    if (choice === 'action') await leaveAccount(routesName.welcome);
    else await refreshScienceTerm();
  };

  const values = {
    $NOME_TITULAR: term.nomeTitular,
    $DATA_ENVIO: orderTime(term.tsEnvioPedido),
    $DATA_APROVACAO: orderTime(term.tsAceitePedido),
  };
  return (
    <>
      <CardBox
        title={box.title}
        text={box.text('texto1')}
        action={{ title: box.button('botao') || 'Ver termo', onPress: () => setOpen(true) }}
      />
      {open && (
        <TermDialog
          visible
          title={box.title}
          ready={!!page.data}
          checkboxLabel={agreement.text('texto1')}
          button={details.button('botao2') || 'Aceitar'}
          closeButton={details.button('botao1') || 'Fechar'}
          onAccept={accept}
          onClose={() => setOpen(false)}
        >
          <RichText>{fill(details.text('texto1'), values)}</RichText>
          <Answered query={page}>{(html) => <RichText>{html}</RichText>}</Answered>
        </TermDialog>
      )}
    </>
  );
}
