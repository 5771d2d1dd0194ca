/*
 * Regroups a flat list of field rules by the step that each field belongs to.
 */
import type { FieldRule, FieldRules } from '#/store/builtIn/editFields';

/** Step, then field, then the field's rules. */
type FieldsByStep = Record<string, Record<string, FieldRule[]>>;

export function fieldsByStep(file: FieldRules): FieldsByStep {
  const steps: FieldsByStep = {};
  for (const entry of file) {
    // Only the first key of an entry is read, and its first rule decides the step.
    const [field, rules] = Object.entries(entry)[0] ?? [];
    const step = rules?.[0]?.passo;
    // Copies the step's earlier fields, so a repeated field replaces its rules within that step
    // only.
    if (field && step) steps[step] = { ...steps[step], [field]: rules };
  }
  return steps;
}
