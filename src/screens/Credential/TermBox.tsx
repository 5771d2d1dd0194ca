/*
 * Shows a card about a waiting term and, when opened, a dialog in which it can be read and
 * accepted. Accepting goes to the server, and a doubtful answer is checked by asking whether the
 * same term still waits. Success is marked in `keyValue`, where the credential's stripe finds it,
 * and then the user either leaves the account or the term is read anew. Whether the dialog is open
 * is decided by the parent, so other buttons can open it too.
 */
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { Card } from '#/components/Card';
import { Dialog } from '#/components/Dialog';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { TolvButton } from '#/components/TolvButton';
import { showDialog } from '#/contexts/dialogs';
import { leaveAccount } from '#/contexts/leaveAccount';
import { refreshScienceTerm, withoutTerm } from '#/contexts/scienceTerm';
import { tell } from '#/contexts/tell';
import { keyValue } from '#/platform/keyValue';
import { codeOf, isUnanswered, mayBeDone, saysYes } from '#/services/call';
import { credentialRequest, type ScienceTerm } from '#/services/credentialRequest';
import { useAnswer } from '#/services/query';
import { fill } from '#/store/displayForm';
import { fetchRenewalTerm } from '#/store/terms';
import { getBlobRenewAccreditationMessage, useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { keyStorage } from '#/utils/keyStorage';
import { orderTime } from '#/utils/orderStatus';

type Props = {
  term: ScienceTerm;
  open: boolean;
  setOpen: (open: boolean) => void;
  /** Visitors have a text of their own. */
  inVisitor?: boolean;
};

/** Asks the server whether the term still has to be accepted; undefined if there is no answer. */
async function stillWaits({ id }: ScienceTerm) {
  const answer = await credentialRequest.scienceTerm();
  // Only the same id counts as still waiting. No term, or a different one, means that this one is
  // done.
  if (answer.kind === 'accepted') return answer.data?.id === id;
  // A real answer that is not 'accepted' counts as no term waiting. Only silence leaves the
  // question open.
  return isUnanswered(answer) ? undefined : false;
}

const notAccepted = 'Não foi possível aceitar o termo.';
const unknown =
  'Não conseguimos confirmar o seu aceite. Veja se o celular está conectado à internet e tente de novo.';

/** For somebody who is named in another person's request: they accept its term to get the new credential. */
export function TermBox({ term, open, setOpen, inVisitor }: Props) {
  const { title, text, button } = useScreenText(
    inVisitor
      ? 'TELA_CREDENCIAMENTO_VISITANTE_DEPENDENTE_ACEITAR_TERMO'
      : 'TELA_RENOVACAO_CREDENCIAL_PENDENTE_ACEITE',
  );
  return (
    <>
      <Card title={title}>
        <RichText>{text('texto1')}</RichText>
        <TolvButton title={button('botao') || 'Ver termo'} onPress={() => setOpen(true)} />
      </Card>
      {open && <TermDialog term={term} title={title} onClose={() => setOpen(false)} />}
    </>
  );
}

type DialogProps = { term: ScienceTerm; title: string; onClose: () => void };

/** The term. It can only be accepted once its text is there. */
function TermDialog({ term, title, onClose }: DialogProps) {
  const details = useScreenText('TELA_RENOVACAO_INFORMACOES_HABILITACAO');
  const agreement = useScreenText('TELA_RENOVACAO_INFORMACOES_HABILITACAO_ACEITE');
  // The term's own text. While it has no data, the button for accepting is disabled and the check
  // box is not shown.
  const page = useAnswer(fetchRenewalTerm);
  const [checked, setChecked] = useState(false);
  // Set when the user tries to accept without the tick. The error also depends on `checked`, so it
  // goes away as soon as the box is ticked.
  const [missing, setMissing] = useState(false);

  const accept = async () => {
    const answer = await credentialRequest.acceptScienceTerm({ path: { id: term.id } });
    // If an answer got lost, the term may have been accepted, and then there is none any more.
    const mayBeAccepted = mayBeDone(answer) || withoutTerm.includes(codeOf(answer) ?? '');
    // Has three outcomes. A yes gives false at once, a failure that cannot have taken effect gives
    // true, and a doubtful one takes what `stillWaits` says, which is undefined if that gets no
    // answer either.
    const waits = !saysYes(answer) && (!mayBeAccepted || (await stillWaits(term)));
    // The parent removes this dialog now, before the next message opens. The rest of `accept`
    // therefore must not rely on the dialog's state.
    onClose();
    // Compared with false on purpose: undefined must not pass as accepted. True leads to
    // `notAccepted`, undefined to `unknown`.
    if (waits !== false) {
      const messageDescription = waits ? notAccepted : unknown;
      await tell(answer, { fallback: { title: 'Atenção', messageDescription } });
      return;
    }
    // Must be stored before the term is refreshed. `ExpirationStripe` reads the mark when
    // `hasTerm` changes and would otherwise find the old value.
    await keyValue.set(keyStorage.orderTermAccepted, dateUtils.getDate(new Date()));
    const text = await getBlobRenewAccreditationMessage('COD_RENOVACAO_CREDENCIAL_HABILITADA');
    const choice = await showDialog({
      title: text.titulo ?? '',
      messageDescription: text.messageDescription ?? '',
      actionButtonText: text.botao,
    });
    // The new credential comes with the next log-in.
    if (choice === 'action') await leaveAccount();
    else await refreshScienceTerm();
  };

  // The keys are the placeholders that `fill` replaces in the remote text.
  const values = {
    $NOME_TITULAR: term.nomeTitular,
    $DATA_ENVIO: orderTime(term.tsEnvioPedido),
    $DATA_APROVACAO: orderTime(term.tsAceitePedido),
  };
  return (
    <Dialog
      visible
      title={title}
      onDismiss={onClose}
      buttons={[
        {
          title: details.button('botao2') || 'Aceitar',
          disabled: !page.data,
          // Without the tick nothing is sent, and the press only brings up the error at the check
          // box.
          onPress: () => (checked ? accept() : setMissing(true)),
        },
        { title: details.button('botao1') || 'Fechar', onPress: onClose },
      ]}
    >
      <RichText>{fill(details.text('texto1'), values)}</RichText>
      <Answered query={page}>{(html) => <RichText>{html}</RichText>}</Answered>
      {!!page.data && (
        <CheckBox
          label={agreement.text('texto1')}
          checked={checked}
          onChange={setChecked}
          error={missing && !checked ? 'É necessário aceitar o termo para continuar.' : undefined}
        />
      )}
    </Dialog>
  );
}
