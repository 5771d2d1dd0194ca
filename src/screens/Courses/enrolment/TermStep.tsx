import { Foot } from '#/components/Foot';
import { CheckBox } from '#/components/form/CheckBox';
import { useForm } from '#/components/form/useForm';
import { RichText } from '#/components/RichText';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { usePart } from '#/screens/Courses/enrolment/enrolment';
import { cleanText } from '#/screens/Courses/enrolment/questionnaire';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';
import { sendAnswer } from '#/screens/Courses/enrolment/sendAnswers';
import { stepsOf, termOf } from '#/screens/Courses/enrolment/steps';
import { goOn } from '#/screens/Courses/enrolment/subscribe';
import { Unreadable } from '#/screens/Courses/enrolment/Unreadable';
import { usePartState } from '#/screens/Courses/enrolment/usePartState';
import { useScreenText } from '#/store/texts';

/** What one agrees to with a subscription. Only a term that is there can be agreed to. */
export function TermStep() {
  const { course, accepted } = usePart();
  const { title, text } = useScreenText(
    'COD_INSCRICAO_CREDENCIADO_TERMO_ADESAO',
    'onlineSubscriptionMessages',
  );
  const term = termOf(course);
  const form = useForm(
    { aceite: !!term && !!accepted[term.id] },
    { aceite: (agreed) => (agreed ? undefined : 'É necessário aceitar o termo') },
    usePartState('term', {}),
  );
  const words = cleanText(term?.conteudo).trim();
  if (!term || !words) return <Unreadable title={title} />;

  const isLast = !stepsOf(course).includes('payment');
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
