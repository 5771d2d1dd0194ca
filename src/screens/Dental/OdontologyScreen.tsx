import { type ComponentType, useEffect } from 'react';
import { Answered } from '#/components/Answered';
import { Loading } from '#/components/Loading';
import { Screen } from '#/components/Screen';
import { isIn } from '#/screens/Dental/bodies';
import ContactForm from '#/screens/Dental/ContactForm';
import DentalTerm from '#/screens/Dental/DentalTerm';
import { type Dental, useDental } from '#/screens/Dental/dental';
import Enrolled from '#/screens/Dental/Enrolled';
import Interest from '#/screens/Dental/Interest';
import MyInscription from '#/screens/Dental/MyInscription';
import Orientation from '#/screens/Dental/Orientation';
import People from '#/screens/Dental/People';
import PeriodForm from '#/screens/Dental/PeriodForm';
import Questionnaire from '#/screens/Dental/Questionnaire';
import { ContactSummary, PeriodSummary } from '#/screens/Dental/Summary';
import { beginDraft, go, leaveWizard, type Step, useWizard } from '#/screens/Dental/wizard';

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
  const query = useDental();
  const place = useWizard((wizard) => wizard.place);
  const { data } = query;
  useEffect(() => leaveWizard, []);
  useEffect(() => {
    // Nothing is chosen yet at the orientation: an inscription that turns out to be there still comes first.
    if (!data || (place && place.step !== 'orientation')) return;
    if (data.access.possuiInscricaoAtiva && data.saved) return go('mine');
    if (place) return;
    // Whoever was cancelled may be enrolled again, without typing everything once more.
    beginDraft(data.saved?.inscritos.filter((one) => !isIn(one)) ?? []);
    go('orientation');
  }, [data, place]);

  const Shown = place && steps[place.step];
  if (Shown && data) return <Shown key={`${place.step}${place.person ?? ''}`} {...data} />;
  return (
    <Screen title="Odontologia">
      <Answered query={query}>{() => <Loading />}</Answered>
    </Screen>
  );
}
