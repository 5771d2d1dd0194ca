/*
 * Shows the terms of the chosen person's course, requires the tick and sends the acceptance before
 * the flow goes on. The tick is kept with the participant, and the acceptance already recorded for
 * these terms sets its start value.
 */
import { Foot } from '#/components/Foot';
import { CheckBox } from '#/components/form/CheckBox';
import { useForm } from '#/components/form/useForm';
import { RichText } from '#/components/RichText';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useParticipant } from '#/screens/Courses/enrolment/enrolment';
import { goOn } from '#/screens/Courses/enrolment/goOn';
import { cleanText } from '#/screens/Courses/enrolment/questionnaire';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';
import { sendAnswer } from '#/screens/Courses/enrolment/sendAnswers';
import { stepsOf, termOf } from '#/screens/Courses/enrolment/steps';
import { Unreadable } from '#/screens/Courses/enrolment/Unreadable';
import { useParticipantState } from '#/screens/Courses/enrolment/useParticipantState';
import { useScreenText } from '#/store/texts';

/** The terms of the class. Nobody can accept them before the text is there. */
export function TermStep() {
  const { course, accepted } = useParticipant();
  const { title, text } = useScreenText(
    'COD_INSCRICAO_CREDENCIADO_TERMO_ADESAO',
    'onlineSubscriptionMessages',
  );
  const term = termOf(course);
  // Hooks must run on every render, so the form is set up before the return for missing terms, and
  // `term` may still be undefined here.
  const form = useForm(
    { aceite: !!term && !!accepted[term.id] },
    { aceite: (agreed) => (agreed ? undefined : 'É necessário aceitar o termo') },
    useParticipantState('term', {}),
  );
  // Text that is blank after cleaning counts as missing.
  const words = cleanText(term?.conteudo).trim();
  if (!term || !words) return <Unreadable title={title} />;

  const isLast = !stepsOf(course).includes('payment');
  // Each part runs only if the one before it succeeded: without a tick nothing is sent, and
  // without a sent acceptance `goOn` isn't called. That order matters because `goOn` may make the
  // subscription.
  const send = async () => form.check() && (await sendAnswer(term.id, { aceite: true })) && goOn();
  return (
    <StepScreen title={title}>
      <TolvText>{text('texto1')}</TolvText>
      <RichText>{words}</RichText>
      <CheckBox {...form.tick('aceite')} label={cleanText(term.textoAceite) || 'Li e aceito o termo'} />
      <Foot>
        <TolvButton title={isLast ? 'Finalizar' : 'Continuar'} onPress={send} />
      </Foot>
    </StepScreen>
  );
}
