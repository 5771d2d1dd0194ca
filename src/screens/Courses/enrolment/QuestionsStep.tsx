/*
 * Draws the questionnaires of the chosen person's course and sends their answers. Each question
 * becomes a named field of a single form, with a start value and, if it is required, a rule. The
 * form's values decide which sections are drawn and which rules apply, so one answer can reveal or
 * hide later questions. "Continuar" checks the form, sends the answers and only then moves the
 * enrolment on.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Foot } from '#/components/Foot';
import { useForm } from '#/components/form/useForm';
import { RichText } from '#/components/RichText';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { useLatePhoto } from '#/contexts/useLatePhoto';
import { useParticipant } from '#/screens/Courses/enrolment/enrolment';
import { goOn } from '#/screens/Courses/enrolment/goOn';
import { HelpButton } from '#/screens/Courses/enrolment/HelpButton';
import { kindOf, type QuestionField, type QuestionForm } from '#/screens/Courses/enrolment/questionKinds';
import {
  keyOf,
  type Question,
  type Questionnaire,
  questionsOf,
  readQuestionnaire,
  sectionsShown,
} from '#/screens/Courses/enrolment/questionnaire';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';
import { sendAnswers } from '#/screens/Courses/enrolment/sendAnswers';
import { questionnairesOf } from '#/screens/Courses/enrolment/steps';
import { Unreadable } from '#/screens/Courses/enrolment/Unreadable';
import { useParticipantState } from '#/screens/Courses/enrolment/useParticipantState';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

export function QuestionsStep() {
  const { course } = useParticipant();
  const { title, text } = useScreenText(
    'COD_INSCRICAO_CREDENCIADO_PRE_REQUISITO',
    'onlineSubscriptionMessages',
  );
  const read = questionnairesOf(course).map(readQuestionnaire);
  const questionnaires = read.filter((one) => !!one);
  // One questionnaire that can't be read replaces the whole step, because the rest would be sent
  // without it. The retry there puts a newly read course in the enrolment, which renders this step
  // again.
  if (questionnaires.length < read.length) return <Unreadable title={title} />;
  return <Questions title={title} text={text('texto1')} questionnaires={questionnaires} />;
}

type Props = { title: string; text: string; questionnaires: Questionnaire[] };

/** All questionnaires are one form: one button checks and sends them. */
function Questions({ title, text, questionnaires }: Props) {
  // No values are passed to `questionsOf` here, unlike in the rules below, so this list doesn't
  // depend on what has been answered so far.
  const all = questionnaires.flatMap((questionnaire) =>
    questionsOf(questionnaire).flatMap((question) => {
      const kind = kindOf(question);
      // A question of an unknown kind gets no start value and no rule, and `Field` draws nothing
      // for it. It therefore can't block the form, even if it is required.
      return kind ? [{ questionnaire, question, kind, name: keyOf(questionnaire, question) }] : [];
    }),
  );
  const first = Object.fromEntries(all.map(({ kind, question, name }) => [name, kind.first(question)]));
  // A required question that isn't shown must not block the form. If B appears only when A is
  // "yes", an empty B passes while A is "no" and fails once A is "yes". `includes` compares by
  // identity, so `questionsOf` has to return the same question objects with and without values;
  // copies would let every empty field pass.
  const rules = Object.fromEntries(
    all
      .filter(({ question }) => question.obrigatorio)
      .map(({ questionnaire, question, kind, name }) => [
        name,
        (value: unknown, values: Record<string, unknown>) =>
          kind.isAnswer(value, question) ||
          !questionsOf(questionnaire, values, questionnaires).includes(question)
            ? undefined
            : question.mensagemValidacao || 'Esse campo é obrigatório',
      ]),
  );
  const form: QuestionForm = useForm<Record<string, any>>(first, rules, useParticipantState('answers', {}));
  // `askedFor` holds the name of the field that a photo is being taken for. The photo is appended,
  // so ['a'] becomes ['a', 'b'], and such a field's value must already be a list.
  const askFor = useLatePhoto(useParticipantState('askedFor', ''), (photo, name) =>
    form.set(name, [...form.values[name], photo]),
  );

  const send = async () => {
    // If `sendAnswers` gives a falsy result, the person stays on this step. The return also keeps
    // the dialog below for a failed check alone.
    if (form.check()) return (await sendAnswers(questionnaires, form.values)) && goOn();
    await showDialog({
      title: 'Atenção',
      messageDescription: 'Preencha todos os campos obrigatórios',
    });
  };
  return (
    <StepScreen title={title}>
      {all.length > 0 && <TolvText>{text}</TolvText>}
      {questionnaires.map((questionnaire) => (
        <Fragment key={questionnaire.id}>
          {sectionsShown(questionnaire, form.values, questionnaires).map(
            ({ titulo, descricao, tipo, perguntas }, i) => (
              <Section key={i} title={titulo}>
                <RichText>{descricao}</RichText>
                {tipo === 'formulario' &&
                  perguntas?.map((question) => (
                    <Field
                      key={question.id}
                      form={form}
                      name={keyOf(questionnaire, question)}
                      question={question}
                      askFor={askFor}
                    />
                  ))}
              </Section>
            ),
          )}
        </Fragment>
      ))}
      <Foot>
        <TolvButton title="Continuar" onPress={send} />
      </Foot>
    </StepScreen>
  );
}

/** `FileAttachedForm` has a help button already. */
const hasHelp = ({ tooltip, tipo }: Question) => !!tooltip && tipo !== 'ANEXAR_ARQUIVO';

function Field(props: Omit<QuestionField, 'label'>) {
  const { question } = props;
  const label = question.titulo || question.placeholder || '';
  // `draw` is called as a plain function, not rendered as a component, so any hook inside it would
  // belong to this `Field`.
  const field = kindOf(question)?.draw({ ...props, label });
  if (!field || !hasHelp(question)) return field;
  return (
    <View style={styles.row}>
      <View style={styles.field}>{field}</View>
      <HelpButton about={label} text={question.tooltip!} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.space.xs },
  field: { flex: 1 },
});
