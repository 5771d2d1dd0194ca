import { Notice } from '#/components/Notice';
import { tell } from '#/contexts/tell';
import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { readCourse } from '#/screens/Courses/enrolment/people';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';

/** Shown when the class's questions or terms came in a form that the app can't read. */
export function Unreadable({ title }: { title: string }) {
  const { person = '' } = useEnrolment()!;
  const retry = async () => {
    const answer = await readCourse(person);
    if (answer.kind !== 'accepted') await tell(answer);
  };
  return (
    <StepScreen title={title}>
      <Notice
        icon="file-text"
        text="Não conseguimos abrir este texto agora."
        action={{ title: 'Tentar novamente', onPress: retry }}
      />
    </StepScreen>
  );
}
