import type { Inscription, Patient, QuestionAnswer, UnitChoice } from '#/services/dental';

/** What is being filled in. */
export type Draft = { people: Patient[]; answers: QuestionAnswer[] };

const codes = (units: UnitChoice[]) => units.map(({ cod_uo }) => cod_uo);

const patients = (people: Patient[]) =>
  people.map(({ credencial, name, email, telefones, aceitaSms, periodos, unidades }) => ({
    credencial,
    name,
    email,
    telefones,
    aceitaSms: !!aceitaSms,
    copiedFromHolder: false,
    periodos,
    unidades: codes(unidades),
  }));

/** A new inscription, or all of one that is changed: whoever is left out is out. */
export const inscriptionBody = (
  { people, answers }: Draft,
  codigoPrograma: number,
  changed?: Pick<Inscription, 'numeroInscricao'>,
) => ({
  codigoPrograma,
  ...(changed && { numeroInscricao: changed.numeroInscricao }),
  inscritos: patients(people),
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
