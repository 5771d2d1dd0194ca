/*
 * Collects the contact data and the price for one participant and stores them in the enrolment
 * when the button is pressed. The form starts from `usePersonalData`, and `send` checks it, copies
 * its values into the participant and lets `goOn` take over. The observation is written on a
 * screen of its own and read back from the participant, so it isn't among the form's values. Once
 * `made` is set, the same page serves as a read-only view.
 */
import { AddressFields, addressRules } from '#/components/AddressFields';
import { Foot } from '#/components/Foot';
import { RadioGroup } from '#/components/form/RadioGroup';
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { Row } from '#/components/Row';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { changeParticipant, useParticipant } from '#/screens/Courses/enrolment/enrolment';
import { goOn } from '#/screens/Courses/enrolment/goOn';
import { priceInWords, pricesOf } from '#/screens/Courses/enrolment/prices';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';
import { stepsOf } from '#/screens/Courses/enrolment/steps';
import { useParticipantState } from '#/screens/Courses/enrolment/useParticipantState';
import { usePersonalData } from '#/screens/Courses/enrolment/usePersonalData';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';
import { validateEmail } from '#/utils/validations';

const file = 'onlineSubscriptionMessages';

function problemWithEmail(email: string) {
  // Blank input is caught first, so that a field with nothing but spaces is called empty and not
  // invalid.
  if (!email.trim()) return 'O email não pode ser vazio';
  return validateEmail(email) ? undefined : 'O email não é válido';
}

/** Address, e-mail, observation and price. Nothing can be changed here once the subscription was made. */
export function DataStep() {
  const navigation = coursesStack.useNavigation();
  const { course, made, observation } = useParticipant();
  const { title, text } = useScreenText('COD_INSCRICAO_CREDENCIADO_COMPLEMENTAR_INFORMACOES', file);
  // The address rules come with `AddressFields`; the e-mail is the one rule added here. The price
  // has no rule of its own.
  const rules = { ...addressRules, email: problemWithEmail };
  const form = useForm(usePersonalData(), rules, useParticipantState('typed', {}));

  // The number of prices decides what is shown: several give a choice, a single one gives a line
  // of text, and none gives nothing. A single price whose `VALOR` is 0 reads as its description
  // followed by "Grátis".
  const prices = pricesOf(course);
  // Locks the fields, the observation and the price, and makes `send` skip both the check and the
  // storing, so the data that went with the subscription stays as it was.
  const isSent = !!made;
  // Changes the button's title and nothing else. A course with two steps has nothing after this
  // one, so the button says "Finalizar"; with three or more it says "Continuar".
  const isLast = stepsOf(course).length === 2;
  const question = course.campoObservacao?.titulo;
  const send = () => {
    if (!isSent) {
      if (!form.check()) return;
      // Must come before `goOn`, which gets no arguments and so can't be handed the values.
      // `PaymentStep` later looks up the price by the `valorId` stored here.
      changeParticipant({ data: form.values });
    }
    return goOn();
  };
  return (
    <StepScreen title={title}>
      <TolvText style={theme.text.strong}>{text('conteudo1')}</TolvText>
      <AddressFields form={form} disabled={isSent} />
      {!!text('conteudo2') && <TolvText>{text('conteudo2')}</TolvText>}
      <TextField
        {...form.field('email')}
        label="Email"
        keyboard="email-address"
        autoComplete="email"
        disabled={isSent}
      />
      {!!question && (
        <Section title={question}>
          <Row
            icon="pencil"
            text={observation || 'Toque para escrever'}
            onPress={() => !isSent && navigation.navigate('dataInscriptionObservation')}
          />
        </Section>
      )}
      {prices.length > 1 && (
        <Section title="Preços">
          {isSent && (
            <TolvText>
              Esta inscrição já está feita, com o preço marcado. Para trocar de preço, cancele em "Meus
              pedidos", "Cursos e oficinas", e faça a inscrição de novo, se ainda houver vaga.
            </TolvText>
          )}
          <RadioGroup
            {...form.choice('valorId')}
            label="Preços"
            options={prices.map((price) => ({ value: price.VALOR_ID, label: priceInWords(price) }))}
            readonly={isSent}
          />
        </Section>
      )}
      {prices.length === 1 && (
        <TolvText>{`Valor: ${prices[0]!.VALOR ? priceInWords(prices[0]!) : `${prices[0]!.DESCRICAO} - Grátis`}`}</TolvText>
      )}
      <Foot>
        <TolvButton title={isLast ? 'Finalizar' : 'Continuar'} onPress={send} />
      </Foot>
    </StepScreen>
  );
}
