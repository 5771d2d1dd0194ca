import type { Inscription, Patient, QuestionAnswer, UnitChoice } from '#/services/dental';

/** What the family is filling in. It is held by `useWizard`. */
export type Draft = { people: Patient[]; answers: QuestionAnswer[] };

/** Whether somebody is enrolled. People who were cancelled stay in the inscription too. */
export const isIn = ({ situacao }: Patient) => situacao === 'Inscrito';

const codes = (units: UnitChoice[]) => units.map(({ cod_uo }) => cod_uo);

/**
 * What is sent to enrol, and to change an inscription. A change replaces it whole: whoever is missing loses their place.
 */
export const inscriptionBody = (
  { people, answers }: Draft,
  { codigoPrograma, numeroInscricao }: Partial<Inscription> = {},
) => ({
  codigoPrograma,
  numeroInscricao,
  inscritos: people.map(({ credencial, name, email, telefones, aceitaSms, periodos, unidades }) => ({
    credencial,
    name,
    email,
    telefones,
    aceitaSms: !!aceitaSms,
    copiedFromHolder: false,
    periodos,
    unidades: codes(unidades),
  })),
  questionarioRespostas: answers,
});

/** What is sent to confirm that the family still wants care: everybody, with what was `changed` for some. */
export const interestBody = ({ numeroInscricao, inscritos }: Inscription, changed: Patient[]) => ({
  numeroInscricao,
  inscritos: inscritos.map((person) => {
    const { credencial, periodos, unidades } =
      changed.find((one) => one.credencial === person.credencial) ?? person;
    return { credencial, periodos: periodos ?? [], unidades: codes(unidades ?? []) };
  }),
});

/** A person's data as one text, to compare them. Lists are sorted, as the server may send them in another order. */
const inWords = ({ credencial, email, telefones, aceitaSms, periodos, unidades }: Patient) =>
  JSON.stringify([
    credencial,
    email,
    !!aceitaSms,
    (telefones ?? []).map(({ tipo, numero }) => `${tipo} ${numero}`).sort(),
    [...(periodos ?? [])].sort(),
    codes(unidades ?? []).sort(),
  ]);

const answersInWords = (answers: Inscription['questionarioRespostas']) =>
  (answers ?? [])
    .map((one) => `${one.QUEST_CODIGO} ${one.RESP_CODIGO} ${one.RESP_TEXTO ?? ''}`)
    .sort()
    .join();

/** Whether all these people are enrolled with exactly these data. */
export function holds(inscription: Inscription | null | undefined, people: Patient[]) {
  const there = inscription?.inscritos.filter(isIn).map(inWords) ?? [];
  return people.every((person) => there.includes(inWords(person)));
}

/** Whether the server's inscription is the same as the draft. */
export const isSame = (inscription: Inscription | null | undefined, { people, answers }: Draft) =>
  holds(inscription, people) &&
  inscription?.inscritos.filter(isIn).length === people.length &&
  answersInWords(inscription.questionarioRespostas) === answersInWords(answers);
