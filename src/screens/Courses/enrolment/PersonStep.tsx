/*
 * Lists the family members with a candidate entry and lets one be picked, starting from the person
 * already held in the enrolment. A tap in `Family` only writes `person` to the enrolment.
 * "Continuar" then has `choosePerson` read that person's course, and this moves the flow to step
 * 1.
 */
import { Answered } from '#/components/Answered';
import { Intro } from '#/components/Intro';
import { Notice } from '#/components/Notice';
import { PeopleChoice } from '#/components/PeopleChoice';
import { TolvButton } from '#/components/TolvButton';
import { useRealm } from '#/contexts/RealmContext';
import { tell } from '#/contexts/tell';
import { toast } from '#/platform/toast';
import { changeEnrolment, useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { type Candidate, candidates, choosePerson } from '#/screens/Courses/enrolment/people';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';
import { useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';

/** Who goes to the class? Skipped where there is only one person to choose. */
export function PersonStep() {
  const { person } = useEnrolment()!;
  const answer = useAnswer(candidates, {}, { gcTime: 0 });
  // The held person counts only if this answer lists them without a `why`. Somebody who is barred
  // leaves `chosen` undefined, and the button then shows the toast.
  const chosen = answer.data?.find((one) => one.person === person && !one.why)?.person;
  const goOn = async () => {
    if (!chosen) return toast('Escolha um credenciado para esta inscrição.');
    // On success `choosePerson` has already set the step, so only the other answers need handling
    // here.
    const asked = await choosePerson(chosen);
    if (asked.kind !== 'accepted') await tell(asked);
  };
  return (
    <StepScreen
      title="Dependentes"
      foot={!!answer.data?.length && <TolvButton title="Continuar" onPress={goOn} />}
    >
      <Answered
        query={answer}
        empty={<Notice feature="courses" icon="users" text="Inscrição não permitida" />}
      >
        {(all) => <Family candidates={all} chosen={chosen} />}
      </Answered>
    </StepScreen>
  );
}

function Family({ candidates, chosen }: { candidates: Candidate[]; chosen: string | undefined }) {
  const { credentialList } = useRealm();
  const { title, text } = useScreenText('COD_INSCRICAO_CREDENCIADO_DEPENDENTE', 'onlineSubscriptionMessages');
  const known = (credencial: unknown) => candidates.find(({ person }) => person === String(credencial));
  // The enrolment keeps one person as text, while `PeopleChoice` works with a list of numbers. The
  // last entry wins: [11, 12] stores "12", and an empty list clears the choice.
  return (
    <>
      <Intro title={title} text={text('texto1')} />
      <PeopleChoice
        people={credentialList?.filter(({ user }) => known(user.credencial)) ?? []}
        chosen={chosen ? [Number(chosen)] : []}
        onChange={(people) => changeEnrolment({ person: people.length ? String(people.at(-1)) : undefined })}
        barred={({ credencial }) => known(credencial)?.why}
      />
    </>
  );
}
