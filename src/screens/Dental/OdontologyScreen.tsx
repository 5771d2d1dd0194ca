/*
 * Drives the enrolment wizard: it waits for the needed answers, picks the place to start from,
 * then renders the component that belongs to the current step. The place and the draft live in the
 * wizard store, so steps move on by calling go() and this screen renders again with the new place.
 * What useDental read is handed down as props, while the steps take the draft from the store
 * themselves.
 */
import { type ComponentType, useEffect } from 'react';
import { Unanswered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import ContactForm from '#/screens/Dental/ContactForm';
import { closed } from '#/screens/Dental/changeDental';
import DentalTerm from '#/screens/Dental/DentalTerm';
import { type Dental, useDental } from '#/screens/Dental/dental';
import Enrolled from '#/screens/Dental/Enrolled';
import Interest from '#/screens/Dental/Interest';
import { isIn } from '#/screens/Dental/inscription';
import MyInscription from '#/screens/Dental/MyInscription';
import Orientation from '#/screens/Dental/Orientation';
import People from '#/screens/Dental/People';
import PeriodForm from '#/screens/Dental/PeriodForm';
import Questionnaire from '#/screens/Dental/Questionnaire';
import { ContactSummary, PeriodSummary } from '#/screens/Dental/Summary';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { beginDraft, go, leaveWizard, type Step, stepNumbers, useWizard } from '#/screens/Dental/wizard';
import { rereadFailed } from '#/services/query';

/**
 * Typed by Step, so a new step doesn't compile until it has a component here. ContactForm serves
 * two steps.
 */
const steps: Record<Step, ComponentType<Dental>> = {
  orientation: Orientation,
  people: People,
  periods: PeriodSummary,
  periodForm: PeriodForm,
  contacts: ContactSummary,
  contactForm: ContactForm,
  contactEdit: ContactForm,
  questionnaire: Questionnaire,
  term: DentalTerm,
  enrolled: Enrolled,
  mine: MyInscription,
  interest: Interest,
};

/** Enrolling the family, and looking after its inscription: one screen that shows a step at a time. */
export default function OdontologyScreen() {
  const { access, inscription, programmes, saved, programme } = useDental();
  const place = useWizard((wizard) => wizard.place);
  // An inscription answer of null counts as read; only undefined means that no answer has come
  // yet.
  const isRead = !!access.data && inscription.data !== undefined;
  const isEnrolled = access.data?.possuiInscricaoAtiva;
  // The effect does nothing on mount. It returns leaveWizard as its cleanup, which runs when the
  // screen unmounts.
  useEffect(() => leaveWizard, []);
  useEffect(() => {
    // Nothing is lost at the orientation: if the family turns out to be enrolled, it still gets to its inscription.
    if (!isRead || (place && place.step !== 'orientation')) return;
    if (isEnrolled) return go('mine');
    // The draft was already begun, so a later change of saved must not begin it again.
    if (place) return;
    // Those who were cancelled can enrol again without typing everything once more.
    beginDraft(saved?.inscritos.filter((one) => !isIn(one)) ?? [], saved?.questionarioRespostas);
    go('orientation');
  }, [isRead, isEnrolled, saved, place]);

  // Only the numbered steps need the programmes.
  const isFilledIn = !!place && !!stepNumbers[place.step];
  // Finds the first query without data, whose error is then shown. Outside the numbered steps,
  // unread programmes hold nothing up.
  const missing = [access, inscription, ...(isFilledIn ? [programmes] : [])].find(
    ({ data }) => data === undefined,
  );
  if (!place || !access.data || missing) {
    return (
      <WizardStep title="Odontologia">
        <Unanswered query={{ error: (missing ?? access).error, refetch: rereadFailed }} />
      </WizardStep>
    );
  }
  // Without a programme, a new inscription stops here, after the orientation. Other flows pass.
  if (place.step === 'people' && place.flow === 'creation' && !programme) {
    return (
      <WizardStep>
        <Notice feature="dental" text={closed} />
      </WizardStep>
    );
  }
  // The key joins step and person, for example periodForm12, so changing either one remounts the
  // component and local state isn't carried over to another person.
  const Shown = steps[place.step];
  return (
    <Shown
      key={`${place.step}${place.person ?? ''}`}
      access={access.data}
      saved={saved}
      programme={programme}
    />
  );
}
