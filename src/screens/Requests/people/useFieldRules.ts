import { fieldsByStep } from '#/store/fieldsByStep';
import { useRemoteFile } from '#/store/useRemoteFile';

/** Reads the organisation's file of fields. Returns a function: what is said when a field is empty, or nothing if it may be. */
export function useFieldRules(step: 'DADOS_PESSOAIS' | 'CONTATO', { ofDependent = false } = {}) {
  const steps = fieldsByStep(useRemoteFile('editFields') ?? []);
  const prefix = ofDependent ? 'DEPENDENTE_' : '';
  const telling = `${prefix}${step === 'CONTATO' ? 'ENDERECO' : 'SOBRENOME'}`;
  // The file lists dependents' fields in a group of their own, or among the holder's.
  const group = (ofDependent && steps.DEPENDENTE?.[telling] && steps.DEPENDENTE) || steps[step];
  return (field: string, message: string | undefined) => {
    const [rule] = group?.[prefix + field] ?? [];
    return rule?.obrigatorio ? rule.descricaoCampo || message : undefined;
  };
}
