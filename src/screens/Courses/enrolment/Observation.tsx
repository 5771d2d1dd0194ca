/*
 * Edits the participant's observation as a draft and copies it into the enrolment on saving.
 * `DataStep` opens this screen and shows the saved text once it is back.
 */
import { LongText } from '#/components/form/LongText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { changeParticipant, useParticipant } from '#/screens/Courses/enrolment/enrolment';
import { useParticipantState } from '#/screens/Courses/enrolment/useParticipantState';

/** A question answered in one's own words. Only "Salvar" puts it into the enrolment; the draft is kept until then. */
export default function Observation() {
  const navigation = coursesStack.useNavigation();
  const { course, observation } = useParticipant();
  // A course without this field still gets a usable screen, with a general label and 500 letters.
  // A limit of 0 also becomes 500.
  const { titulo, quantidadeCaracteres } = course.campoObservacao ?? {};
  // The draft starts from the saved observation, so reopening the screen continues that text.
  const [text, setText] = useParticipantState('draft', observation);
  const save = () => {
    changeParticipant({ observation: text });
    navigation.goBack();
  };
  return (
    <Screen title="Observação" foot={<TolvButton title="Salvar" onPress={save} />}>
      <LongText
        label={titulo || 'Digite a sua observação'}
        value={text}
        onChangeText={setText}
        mostLetters={quantidadeCaracteres || 500}
        autoFocus
      />
    </Screen>
  );
}
