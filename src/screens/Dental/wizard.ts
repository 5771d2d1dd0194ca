import { create } from 'zustand';
import { lastingRecord, useLastingState } from '#/contexts/keptWork';
import type { Draft } from '#/screens/Dental/inscription';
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
  /** Whose form is open: the credential number. */
  person?: number;
};

/** The steps that have a number on the screen. A person's form has that of the list it was opened from. */
export const stepNumbers: Partial<Record<Step, number>> = {
  people: 1,
  periods: 2,
  periodForm: 2,
  contacts: 3,
  contactForm: 3,
  questionnaire: 4,
  term: 5,
};

/** Where back leads. */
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

/** The place for a step, whether one goes on or back to it. */
export function placeAt({ flow }: Place, step: Step, person?: number): Place {
  if (step === 'orientation') return { step, flow: 'creation' };
  if (step === 'mine') return { step, flow: 'edition' };
  return { step, flow, person };
}

/** Where back leads from here. Undefined: out of the wizard. */
export function placeBefore(place: Place): Place | undefined {
  const step =
    place.step === 'people' ? (place.flow === 'creation' ? 'orientation' : 'mine') : before[place.step];
  return step && placeAt(place, step, place.person);
}

type Wizard = {
  /** Undefined until `OdontologyScreen` knows whether the family is enrolled. */
  place?: Place;
  draft: Draft;
  /** The number that a new inscription got. */
  number?: Inscription['numeroInscricao'];
};

const nothing: Wizard = { place: undefined, draft: { people: [], answers: [] }, number: undefined };

/** The open step and the draft. Empty again once the wizard is left. */
export const useWizard = create<Wizard>(() => nothing);

const navigatorName = routesName.odontologyNavigator;

lastingRecord(navigatorName, {
  stores: [useWizard],
  hold: () => (useWizard.getState().place ? useWizard.getState() : undefined),
  goOn: (held) => useWizard.setState(held, true),
});

/**
 * Like `useState`, for what is typed in a form but not yet in the draft. It survives when the phone ends the app, so the
 * `name` in a person's form has their number.
 */
export const useFormState = <T>(name: string, first: T) => useLastingState(navigatorName, name, first);

export const leaveWizard = () => useWizard.setState(nothing, true);

export const go = (step: Step, person?: number) =>
  useWizard.setState(({ place }) => ({ place: placeAt(place ?? { step, flow: 'creation' }, step, person) }));

/** A copy for the draft. The server may leave these lists out. */
export const copyOf = (person: Patient): Patient => ({
  ...person,
  telefones: person.telefones ?? [],
  periodos: person.periodos ?? [],
  unidades: person.unidades ?? [],
});

/** Begins a draft with these people of the inscription. */
export const beginDraft = (people: Patient[], answers?: Inscription['questionarioRespostas']) =>
  useWizard.setState({ draft: { people: people.map(copyOf), answers: answers ?? [] } });

export const changePerson = (credencial: number, change: Partial<Patient>) =>
  useWizard.setState(({ draft }) => ({
    draft: {
      ...draft,
      people: draft.people.map((one) => (one.credencial === credencial ? { ...one, ...change } : one)),
    },
  }));
