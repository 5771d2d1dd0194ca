/*
 * Shows the acceptance term at the end of the wizard and, once the box is ticked, sends the draft
 * to the server. One screen serves both a new inscription and an edit, told apart by the flow of
 * the wizard's place. Sending keeps a fixed order: check the tick, read the inscription again when
 * editing, ask for confirmation, send, store the number, refresh, move on. An unticked box, a
 * failed read, a declined question or an outcome other than "made" ends the run before the wizard
 * moves.
 */
import { Answered } from '#/components/Answered';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { tell } from '#/contexts/tell';
import { toast } from '#/platform/toast';
import { askDental } from '#/screens/Dental/askDental';
import { changeDental, tellUndone } from '#/screens/Dental/changeDental';
import { type Dental, heldInscription, refreshDental, useDental } from '#/screens/Dental/dental';
import { inscriptionBody, isIn, isSame } from '#/screens/Dental/inscription';
import { useNameOf } from '#/screens/Dental/useNameOf';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { go, useFormState, useWizard } from '#/screens/Dental/wizard';
import { dentalService } from '#/services/dental';
import { useAnswer } from '#/services/query';
import { escapeHtml } from '#/store/markup';
import { fetchDentalTerm } from '#/store/terms';
import { useScreenText } from '#/store/texts';

/**
 * Gives codes such as COD_INSCRICAO_ODONTO_ALTERACAO_OK. One list covers both calls, because
 * whether the draft enrols or changes is settled only while sending.
 */
const enrolled = ['INSCRICAO', 'ALTERACAO', 'CANCELAMENTO'].map((what) => `COD_INSCRICAO_ODONTO_${what}_OK`);
const undone = 'Não foi possível finalizar';

/** The terms. Accepting them sends the whole draft. */
export default function DentalTerm({ programme }: Dental) {
  const { draft, place } = useWizard();
  const { title, text, button } = useScreenText('INSCRICOES_ODONTO_TERMO_ACEITE', 'odonto');
  const term = useAnswer(fetchDentalTerm);
  const [accepted, setAccepted] = useFormState('accepted', false);
  const { inscription } = useDental();
  const nameOf = useNameOf();
  const isChange = place?.flow === 'edition';

  const send = async () => {
    if (!accepted) return toast('Para continuar é necessário aceitar o termo.');
    // A new inscription leaves this undefined, so nobody is listed as leaving below.
    const now = isChange ? await inscription.refetch() : undefined;
    if (now?.error) return tell(now.error, { fallback: { messageDescription: undone } });
    // Whoever is missing in the draft loses their place on the list: not ticked, or added on another device meanwhile.
    const leaving = (now?.data?.inscritos ?? [])
      .filter((one) => isIn(one) && !draft.people.some(({ credencial }) => credencial === one.credencial))
      .map(({ credencial }) => `\n\n${escapeHtml(nameOf(credencial))} sai da lista de espera.`);
    // If the server has 11, 12 and 13 in and the draft holds 11 and 13, this is one paragraph,
    // about 12. With nobody leaving it is an empty string.
    const more = leaving.join('');
    if (!(await askDental('INSCRICOES_ODONTO_TERMO_ACEITE_CONFIRMACAO', { more }))) return;
    const outcome = await changeDental(inscription, {
      kind: 'inscription',
      wish: draft,
      send: async () => {
        // Decides by what is held at the moment of sending, not by isChange. An inscription in
        // which nobody is in any more goes through enrol, but its number is passed along.
        const held = await heldInscription();
        // An earlier try may have enrolled the family: then that inscription is changed.
        return held?.inscritos.some(isIn)
          ? dentalService.change({ path: { id: held.numeroInscricao }, body: inscriptionBody(draft, held) })
          : dentalService.enrol({
              body: inscriptionBody(draft, { ...programme, numeroInscricao: held?.numeroInscricao }),
            });
      },
      codes: enrolled,
      isMade: (then) => isSame(then, draft),
    });
    if (outcome.step !== 'made') return tellUndone(outcome, undone);
    const answer = 'answer' in outcome ? outcome.answer : undefined;
    // An outcome can be "made" without carrying an answer. The number is then cleared, and
    // Enrolled falls back on the access data or the saved inscription, which is why the refresh is
    // awaited before moving on.
    useWizard.setState({ number: answer?.kind === 'accepted' ? answer.data.numeroInscricao : undefined });
    await refreshDental();
    go(isChange ? 'mine' : 'enrolled');
  };
  // While the term has no data, onNext is undefined, so the draft cannot be sent before there is a
  // term to accept.
  return (
    <WizardStep title={title} next={button('continuar') || 'Continuar'} onNext={term.data ? send : undefined}>
      <RichText>{text('texto')}</RichText>
      <Answered query={term}>
        {(html) => (
          <>
            <RichText>{html}</RichText>
            <CheckBox
              label={text('checkbox') || 'Li e aceito o termo'}
              checked={accepted}
              onChange={setAccepted}
            />
          </>
        )}
      </Answered>
    </WizardStep>
  );
}
