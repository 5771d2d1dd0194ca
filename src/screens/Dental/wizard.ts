import { create } from 'zustand';
import { lastingRecord, useLastingState } from '#/contexts/keptWork';
import type { Draft } from '#/screens/Dental/bodies';
import type { Inscription, Patient } from '#/services/dental';
import { routesName } from '#/utils/routesName';

export type Step =
  | 'orientation'
  | 'people'
  | 'periods'
  | 'periodForm'
  | 'contacts'
  | 'contactForm'
  | 'questionnaire'
  | 'term'
  | 'enrolled'
  | 'mine'
  | 'contactEdit'
  | 'interest';

export type Place = {
  step: Step;
  /** Whether a new inscription is made, or the present one changed. */
  flow: 'creation' | 'edition';
  /** The credential of whom a form is about. */
  person?: number;
};

/** The numbered steps, in their order; a form counts as the list that it belongs to. */
export const stepNumbers: Partial<Record<Step, number>> = {
  people: 1,
  periods: 2,
  periodForm: 2,
  contacts: 3,
  contactForm: 3,
  questionnaire: 4,
  term: 5,
};

const before: Partial<Record<Step, Step>> = {
  periods: 'people',
  periodForm: 'periods',
  contacts: 'periods',
  contactForm: 'contacts',
  questionnaire: 'contacts',
  term: 'questionnaire',
  enrolled: 'mine',
  contactEdit: 'mine',
};

/** Where somebody gets to, also by going back. */
export function placeAt({ flow }: Place, step: Step, person?: number): Place {
  if (step === 'orientation') return { step, flow: 'creation' };
  if (step === 'mine') return { step, flow: 'edition' };
  return { step, flow, person };
}

/** The place before; without one the wizard is left. */
export function placeBefore(place: Place): Place | undefined {
  const step =
    place.step === 'people' ? (place.flow === 'creation' ? 'orientation' : 'mine') : before[place.step];
  return step && placeAt(place, step, place.person);
}

type Wizard = {
  /** Nowhere yet: the inscription decides. */
  place?: Place;
  draft: Draft;
  /** Of a new inscription. */
  number?: Inscription['numeroInscricao'];
};

const nothing: Wizard = { place: undefined, draft: { people: [], answers: [] }, number: undefined };

/** Lasts as long as the wizard is open. Nothing of it reaches the server before the term. */
export const useWizard = create<Wizard>(() => nothing);

const navigatorName = routesName.odontologyNavigator;

lastingRecord(navigatorName, {
  hold: () => (useWizard.getState().place ? useWizard.getState() : undefined),
  goOn: (held) => useWizard.setState(held, true),
});

/** For what a form holds before it is saved to the draft. */
export const useFormState = <T>(name: string, first: T) => useLastingState(navigatorName, name, first);

export const leaveWizard = () => useWizard.setState(nothing, true);

export const go = (step: Step, person?: number) =>
  useWizard.setState(({ place }) => ({ place: placeAt(place ?? { step, flow: 'creation' }, step, person) }));

/** Somebody of the inscription, to be changed. */
export const copyOf = (person: Patient): Patient => ({
  ...person,
  telefones: person.telefones ?? [],
  periodos: person.periodos ?? [],
  unidades: person.unidades ?? [],
});

/** Whom the inscription holds now, or held before it was cancelled. */
export const beginDraft = (people: Patient[], answers?: Inscription['questionarioRespostas']) =>
  useWizard.setState({ draft: { people: people.map(copyOf), answers: answers ?? [] } });

export const changePerson = (credencial: number, change: Partial<Patient>) =>
  useWizard.setState(({ draft }) => ({
    draft: {
      ...draft,
      people: draft.people.map((one) => (one.credencial === credencial ? { ...one, ...change } : one)),
    },
  }));
