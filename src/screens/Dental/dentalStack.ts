import { stackOf } from '#/contexts/useParams';

/** What the programme's screens are opened with. People are named by their credentials. */
export const dentalStack = stackOf<{
  odontologyInitial: undefined;
  odontology: undefined;
  odontologyHomeAgendamento: undefined;
  odontologyUnits: { credential: number };
  odontologyUserSelectionAgendamento: { person: number };
  /** `moves`: the person's appointment is changed. */
  odontologySelectionDataAgendamento: { person: number; people: number[]; moves?: boolean };
}>();
