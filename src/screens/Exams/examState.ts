import type { Person } from '#/database/person';
import { examIsValid } from '#/screens/Booking/poolRules';
import type { ExamStatus } from '#/services/scheduling';
import { dateUtils } from '#/utils/dateUtils';

/** What to show about somebody's exam: the next one if it is booked, else how long the last one is valid. */
export function examState(person: Person, exam?: ExamStatus) {
  const { validadeExameDermatologico: until, textoExameDermatologico: text } = person;
  if (exam?.possuiAgendamento && exam.agendamento) {
    const { data, unidade } = exam.agendamento;
    const start = dateUtils.getDateStringFormatted(data, "dd/MM/yyyy, 'às' H:mm");
    return { label: 'Agendado para', lines: [start, unidade], expired: false };
  }
  if (!until) return { lines: text ? [String(text)] : [], expired: false };
  const expired = !examIsValid(until);
  return {
    label: expired ? 'Validade expirada em:' : 'Validade:',
    lines: [dateUtils.getDateStringFormatted(until, 'dd/MM/yyyy')],
    expired,
  };
}
