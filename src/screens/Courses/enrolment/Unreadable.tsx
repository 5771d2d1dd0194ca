import { Notice } from '#/components/Notice';
import { tell } from '#/contexts/tell';
import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { readCourse } from '#/screens/Courses/enrolment/people';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';

/** In the place of questions or a term that came in a form that nobody can read. */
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
