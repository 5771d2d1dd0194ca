import { stackOf } from '#/contexts/useParams';

/** The screens of the dental programme. `person`, `people` and `credential` are credential numbers. */
export const dentalStack = stackOf<{
  odontologyInitial: undefined;
  odontology: undefined;
  odontologyHomeAgendamento: undefined;
  odontologyUnits: { credential: number };
  odontologyUserSelectionAgendamento: { person: number };
  /** `moves`: the person has an appointment, and it gets another time. */
  odontologySelectionDataAgendamento: { person: number; people: number[]; moves?: boolean };
}>();
