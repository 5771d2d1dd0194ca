import { useDental } from '#/screens/Dental/dental';
import { type Called, dentalService } from '#/services/dental';
import { changeAnswer, useAnswer } from '#/services/query';

/** Who of the family is called for an evaluation. */
export function useCalled() {
  const { access, saved } = useDental();
  const id = saved?.numeroInscricao ?? access.data?.numeroInscricao;
  const request = { path: { id } };
  /** Shows at once that these people's evaluation is booked; without a date, that it is cancelled. */
  const mark = (people: number[], dataHoraAgendamento?: string) =>
    changeAnswer(dentalService.called, request, (all) =>
      all.map((one) =>
        people.includes(one.numeroCredencial)
          ? { ...one, dataHoraAgendamento, situacao: dataHoraAgendamento ? 'Agendado' : 'Chamado' }
          : one,
      ),
    );
  return { id, mark, ...useAnswer(dentalService.called, request, { enabled: !!id }) };
}

export const isBooked = ({ situacao }: Called) => situacao === 'Agendado';
