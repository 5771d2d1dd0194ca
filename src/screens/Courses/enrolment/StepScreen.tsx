/*
 * Frames a step with the clock, the page number and the member's photo, and decides what going
 * back means. What it shows is derived from the shared enrolment, so a change of `step` or
 * `person` there redraws the frame. Going back either lowers `step` or, at the first step, asks
 * whether to leave and ends the enrolment.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MemberPhoto } from '#/components/MemberPhoto';
import { Screen } from '#/components/Screen';
import { TimeBar } from '#/components/TimeBar';
import { WizardPagination } from '#/components/WizardPagination';
import { askInWords } from '#/contexts/askInWords';
import { useRealm } from '#/contexts/RealmContext';
import { UNPAID } from '#/screens/Courses/codes';
import { endEnrolment } from '#/screens/Courses/enrolment/endEnrolment';
import {
  changeEnrolment,
  enrolmentClock,
  useEnrolment,
  waitsForPayment,
} from '#/screens/Courses/enrolment/enrolment';
import { stepsOf } from '#/screens/Courses/enrolment/steps';
import { tellMade } from '#/screens/Courses/enrolment/tellMade';
import { useClassValues } from '#/screens/Courses/enrolment/useClassValues';
import { theme } from '#/utils/theme';

const file = 'onlineSubscriptionMessages';
const timeTexts = {
  file,
  bar: 'TELA_INSCRICAO_TEMPO_AGENDAMENTO',
  moreTime: 'TELA_INSCRICAO_TEMPO_AGENDAMENTO_ADICIONAR_TEMPO',
  over: 'TELA_INSCRICAO_TEMPO_INSCRICAO_ESGOTADO',
} as const;

type Props = { title: string; children: ReactNode; foot?: ReactNode };

/** The frame of every step: the time that is left, the step's number, and the photo of the chosen person. */
export function StepScreen({ title, children, foot }: Props) {
  // This is null once the enrolment has ended, and the next line would throw, so the frame may be
  // drawn only while there is one, as `duringEnrolment` ensures for what it wraps.
  const enrolment = useEnrolment()!;
  const { step, person, isAlone, participants } = enrolment;
  const { credentialList } = useRealm();
  const values = useClassValues();
  // Going back to step 0 leaves `person` set, so the step is checked too. Otherwise the page count
  // and the photo would still be those of the earlier choice.
  const steps = stepsOf(step > 0 ? participants[person ?? '']?.course : undefined);
  const member = step > 0 && credentialList?.find(({ user }) => String(user.credencial) === person);

  const leave = async () => {
    const question = 'TELA_TABERNIL_FILA_VIRTUAL_CONFIRMACAO_SAIR_PROCESSO_INSCRICAO';
    // No reason is passed, so `endEnrolment` tells none, unless a payment is missing or a
    // subscription is still open.
    if (await askInWords([file, question], { values })) endEnrolment();
  };
  // Step 0, the choice of a person, was skipped if there was only one.
  const back = () => {
    // With `isAlone` the first step is 1, and going back from it leaves the flow instead of
    // showing a choice of one.
    if (step === (isAlone ? 1 : 0)) return leave();
    if (step === 1) tellMade(member ? member.user.nomeDoCredenciado : undefined);
    changeEnrolment({ step: step - 1 });
  };
  const isUnpaid = waitsForPayment(enrolment);
  // `step` counts from 0 and the pagination from 1, so step 0 is page 1 of at least 2. When the
  // time is over, 'told' keeps `endEnrolment` from giving a reason a second time, but the
  // catalogue is still reread.
  return (
    <Screen
      title={title}
      onBack={back}
      foot={foot}
      top={
        <>
          <TimeBar
            clock={enrolmentClock}
            texts={isUnpaid ? { ...timeTexts, over: UNPAID } : timeTexts}
            values={values}
            onOver={() => endEnrolment('told')}
          />
          <View style={styles.head}>
            <View style={styles.steps}>
              <WizardPagination numberOfSteps={Math.max(2, steps.length)} currentStep={step + 1} />
            </View>
            {member && <MemberPhoto member={member} size={40} label={member.user.nomeDoCredenciado} />}
          </View>
        </>
      }
    >
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.m,
    paddingHorizontal: theme.space.m,
    paddingTop: theme.gap,
    paddingBottom: theme.space.s,
  },
  steps: { flex: 1 },
});
