import type { Forms } from '#/store/records';
import { isFamilyIncomeValid, isValidCpts } from '#/utils/validations';

export type EmploymentForm = {
  /** The kind of employment. */
  employee: string;
  /** The titles of what was chosen: the codes are looked up when it is sent. */
  salaryrange: string;
  familyincome: string;
  /** The answer to the question about the work card. */
  ctps: string;
};

export const kindOf = (forms: Forms, cod: string) => forms.tipoCliente.find((kind) => kind.cod === cod);

/** What somebody of this kind is asked about the papers. */
export const questionOf = (forms: Forms, cod: string) =>
  forms.pergunta.find((question) => kindOf(forms, cod)?.perguntas?.includes(question.cod));

const isListed = (list: { titulo: string }[], title: string) => list.some(({ titulo }) => titulo === title);

/** For `useForm`. The organisation knows what its own people earn. What a list does not know any more looks empty. */
export const employmentRules = (forms: Forms, isEmployee: boolean, tooLow: string) => ({
  employee: (cod: string) => (kindOf(forms, cod) ? undefined : 'Escolha uma das opções'),
  salaryrange: (title: string) =>
    isEmployee || isListed(forms.faixaSalarial, title) ? undefined : 'A faixa salarial não pode ser vazia',
  familyincome: (title: string, { salaryrange }: EmploymentForm) => {
    if (isEmployee) return;
    if (!isListed(forms.rendaFamiliar, title)) return 'A renda familiar não pode ser vazia';
    return isFamilyIncomeValid(title, salaryrange, { data: forms }) ? undefined : tooLow;
  },
  ctps: (answer: string, { employee }: EmploymentForm) => {
    const question = questionOf(forms, employee);
    const isOffered = question?.opcoes.some(({ cod }) => cod === answer);
    return isValidCpts(question, isOffered) ? undefined : 'Escolha uma das opções';
  },
});
