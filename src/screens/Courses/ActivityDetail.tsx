/*
 * Reads one class by its turmaId and shows it, with the enrolment button at the foot. The activity
 * from the route supplies the id and the free places, the answer supplies the texts and prices,
 * and both are handed on to the enrolment.
 */
import { View } from 'react-native';
import { Answered, Failed } from '#/components/Answered';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { ClassTimes } from '#/screens/Courses/ClassTimes';
import { hasPlaces } from '#/screens/Courses/classes';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { useEnter } from '#/screens/Courses/enrolment/useEnter';
import { PriceClasses } from '#/screens/Courses/PriceClasses';
import { Traits } from '#/screens/Courses/Traits';
import { type CourseDetails, onlineSubscriptionsService } from '#/services/onlineSubscriptions';
import { useAnswer } from '#/services/query';
import { credentialType } from '#/utils/credentialType';
import { theme } from '#/utils/theme';

/** An answer without a class counts as none. */
const noAnswer = { kind: 'noAnswer', reason: 'connection' } as const;

/** One class of the catalogue, with the button that begins an enrolment. */
export default function ActivityDetail() {
  const navigation = coursesStack.useNavigation();
  const { activity } = coursesStack.useParams('activityDetail');
  const { mainUserLogged } = useRealm();
  const enter = useEnter();
  const { turmaId, finalizarFila } = activity;
  const details = useAnswer(onlineSubscriptionsService.getCourseDetails, { path: { turmaId } });
  const { data } = details;
  // The button waits for an answer that names a course. Only an undefined finalizarFila hides it;
  // false or 0 does not. Places are judged by the activity from the route, not by the answer.
  const canEnrol = !!data?.curso && finalizarFila !== undefined && hasPlaces(activity);

  // Runs only from the button, which canEnrol shows once there is data; that is why data! holds
  // here. Visitors go to the queue screen, everybody else through enter.
  const enrol = () =>
    mainUserLogged?.tipoDaCredencial === credentialType.visitorCredential
      ? navigation.navigate('queue', { activity, details: data! })
      : enter(activity, data!);
  return (
    <Screen title="Detalhes" foot={canEnrol && <TolvButton title="FAZER INSCRIÇÃO" onPress={enrol} />}>
      <Answered query={details} empty={<Failed error={noAnswer} retry={details.refetch} />}>
        {(course) => course.curso && <Course {...course} />}
      </Answered>
    </Screen>
  );
}

/**
 * Drawn only for a course with a name; period and prices may be missing. The !! matters: a bare 0
 * or empty string left over from && would be rendered outside a text element, which React Native
 * does not allow.
 */
function Course(course: CourseDetails) {
  const { curso, unidade, turmaPeriodo, turmaPrecos, turmaClassificacao, turmaTags } = course;
  return (
    <>
      <View>
        <TolvText heading style={theme.text.title}>
          {curso}
        </TolvText>
        <TolvText style={theme.text.large}>{unidade}</TolvText>
      </View>
      {!!turmaPeriodo && <ClassTimes>{turmaPeriodo}</ClassTimes>}
      {!!turmaPrecos?.length && <PriceClasses prices={turmaPrecos} />}
      <Traits rating={turmaClassificacao?.classificacao} tags={turmaTags} />
      <RichText>{course.informativo}</RichText>
      <RichText>{course.cabecalho}</RichText>
    </>
  );
}
