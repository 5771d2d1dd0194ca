import type { Inscription, Patient, QuestionAnswer, UnitChoice } from '#/services/dental';

/** What is being filled in. */
export type Draft = { people: Patient[]; answers: QuestionAnswer[] };

export const isIn = ({ situacao }: Patient) => situacao === 'Inscrito';

const codes = (units: UnitChoice[]) => units.map(({ cod_uo }) => cod_uo);

/** A new inscription in a programme, or all of one that is changed: whoever is left out is out. */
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

/** Everybody of the inscription, with what was changed about some. */
export const interestBody = ({ numeroInscricao, inscritos }: Inscription, changed: Patient[]) => ({
  numeroInscricao,
  inscritos: inscritos.map((person) => {
    const { credencial, periodos, unidades } =
      changed.find((one) => one.credencial === person.credencial) ?? person;
    return { credencial, periodos: periodos ?? [], unidades: codes(unidades ?? []) };
  }),
});

/** The same for the same, in whichever order the lists are. */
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

/** Whether these people are in the inscription with just these data. */
export function holds(inscription: Inscription | null | undefined, people: Patient[]) {
  const there = inscription?.inscritos.filter(isIn).map(inWords) ?? [];
  return people.every((person) => there.includes(inWords(person)));
}

/** Whether the inscription is what was filled in, and nothing else. */
export const isSame = (inscription: Inscription | null | undefined, { people, answers }: Draft) =>
  holds(inscription, people) &&
  inscription?.inscritos.filter(isIn).length === people.length &&
  answersInWords(inscription.questionarioRespostas) === answersInWords(answers);
