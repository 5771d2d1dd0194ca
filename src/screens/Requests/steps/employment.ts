import type { LabelValue } from '#/components/LabelValues';
import type { CredentialRequest } from '#/services/requestRecords';
import type { Forms } from '#/store/records';
import { StringUtils } from '#/utils/StringUtils';
import { isFamilyIncomeValid, isValidCpts } from '#/utils/validations';

export type EmploymentForm = {
  /** The kind of employment. */
  employee: string;
  /** Titles; their codes are looked up when the step is saved. */
  salaryrange: string;
  familyincome: string;
  /** The answer to the question about the work card. */
  ctps: string;
};

/** Where the holder works, to be read. An income that is not recorded has no row. */
export function employmentRows({ razaoSocial, cnpj, pedido }: CredentialRequest): LabelValue[] {
  const { faixaSalarial, rendaFamiliar } = pedido.titular.infoSocioeconomica ?? {};
  const incomes: LabelValue[] = [
    ['Faixa salarial', faixaSalarial?.titulo],
    ['Renda familiar', rendaFamiliar?.titulo],
  ];
  return [
    ['Nome da empresa', razaoSocial],
    ['CNPJ', StringUtils.cnpjFormat(cnpj)],
    ...incomes.filter(([, title]) => title),
  ];
}

export const kindOf = (forms: Forms, cod: string) => forms.tipoCliente.find((kind) => kind.cod === cod);

/** The question that this kind of employment brings, if any. */
export const questionOf = (forms: Forms, cod: string) =>
  forms.pergunta.find((question) => kindOf(forms, cod)?.perguntas?.includes(question.cod));

const isListed = (list: { titulo: string }[], title: string) => list.some(({ titulo }) => titulo === title);

/** The rules for `useForm`. An employee of Tolv is not asked about income. What a list no longer has counts as empty. */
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
