import { fieldsByStep } from '#/store/fieldsByStep';
import { useRemoteFile } from '#/store/useRemoteFile';

/** Which fields must be filled in: gives what is said where one is not, or nothing where it may be empty. */
export function useFieldRules(step: 'DADOS_PESSOAIS' | 'CONTATO', { ofDependent = false } = {}) {
  const steps = fieldsByStep(useRemoteFile('editFields') ?? []);
  const prefix = ofDependent ? 'DEPENDENTE_' : '';
  const telling = `${prefix}${step === 'CONTATO' ? 'ENDERECO' : 'SOBRENOME'}`;
  // Dependents' fields stand in a group of their own, or among the holder's.
  const group = (ofDependent && steps.DEPENDENTE?.[telling] && steps.DEPENDENTE) || steps[step];
  return (field: string, message: string | undefined) => {
    const [rule] = group?.[prefix + field] ?? [];
    return rule?.obrigatorio ? rule.descricaoCampo || message : undefined;
  };
}
