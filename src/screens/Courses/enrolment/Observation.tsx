import { LongText } from '#/components/form/LongText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { changePart, usePart } from '#/screens/Courses/enrolment/enrolment';
import { usePartState } from '#/screens/Courses/enrolment/usePartState';

/** What the class wants to know in one's own words. It counts once it was saved; until then it waits here. */
export default function Observation() {
  const navigation = coursesStack.useNavigation();
  const { course, observation } = usePart();
  const { titulo, quantidadeCaracteres } = course.campoObservacao ?? {};
  const [text, setText] = usePartState('draft', observation);
  const save = () => {
    changePart({ observation: text });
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
