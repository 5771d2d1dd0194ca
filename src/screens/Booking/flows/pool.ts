/*
 * Describes how a pool is booked for one or more people of the family, and how the people of an
 * existing booking are changed. It begins with who comes, takes days and times from the calls
 * shared with visits, and sends the same kind of body to check and to book. Whether `changed` is
 * set decides both the action in that body and the texts on the last screen.
 */
import type { Person } from '#/database/person';
import type { Choice, Flow } from '#/screens/Booking/flow';
import { visitTimes } from '#/screens/Booking/flows/visits';
import { lacksAdult, whyNoPool } from '#/screens/Booking/poolRules';
import { readAs } from '#/services/call';
import { PoolService } from '#/services/scheduling';

/**
 * A missing number becomes an empty text. Without the `??`, `String()` would send the word
 * "undefined".
 */
const named = ({ nomeDoCredenciado, credencial, cpf }: Person) => ({
  nome: nomeDoCredenciado,
  credencial: String(credencial ?? ''),
  cpf: String(cpf ?? ''),
});

/** The server wants every number as text. */
const poolRequest = ({ kind, booker, offer, day, slot, people, changed }: Choice) => ({
  usuario: named(booker),
  agendamento: {
    tipoAgendamento: kind,
    uoCodigo: offer.uo,
    codPiscina: offer.cod,
    data: day,
    horario: slot.horario,
    qtdAgendamentos: String(people.length),
    acao: changed ? 'EDITAR' : 'INCLUIR',
  },
  agendados: people.map(named),
});

const TOO_MANY = 'COD_PISCINA_LIMITE_AGENDAMENTO';

export const pool: Flow = {
  ...visitTimes,
  party: {
    question: 'COD_PISCINA_ESCOLHA_DEPENDENTES',
    whyNot: whyNoPool,
    whyNotTogether: (people) =>
      lacksAdult(people) ? 'COD_PISCINA_AGENDAMENTO_MENOR_NAO_PERMITIDO' : undefined,
  },
  offers: {
    title: 'Escolha a unidade',
    read: (_who, signal) =>
      readAs(PoolService.getUnits({ signal }), (units) => [
        {
          offers: units.map(({ uo, nome, cod_piscina, nome_piscina, descricao }) => ({
            uo,
            unit: nome,
            cod: cod_piscina,
            name: nome_piscina,
            descricao,
          })),
        },
      ]),
    none: { cod: 'COD_PISCINA_UNIDADES_SEM_AGENDAMENTO' },
  },
  noDays: {
    cod: 'COD_PISCINA_HORARIO_INDISPONIVEL',
    details: 'COD_PISCINA_HORARIO_INDISPONIVEL_MAIS_DETALHES',
  },
  nextDayOnly: true,
  // The size of the party is compared here first, without a request: with a limit of 3, four
  // people are refused and three go on to the server. A slot without a limit counts as unlimited,
  // but a limit of 0 stays 0 and refuses everybody.
  check: async (booking) =>
    booking.people.length > (booking.slot.limite_agendamentos ?? Number.POSITIVE_INFINITY)
      ? { kind: 'refused', status: 200, cod: TOO_MANY }
      : PoolService.validateExistenceOfSchedule({ body: poolRequest(booking) }),
  startsFrom: true,
  onlyTime: 'COD_PISCINA_ESCOLHA_SOMENTE_UM_HORARIO_DIA',
  says: (changed) =>
    changed
      ? {
          question: 'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS_CONFIRMACAO',
          done: 'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS_SUCESSO',
        }
      : {
          question: 'COD_PISCINA_CONFIRMACAO_AGENDAMENTO',
          done: 'COD_PISCINA_AGENDADAMENTO_SUCESSO',
        },
  // For a change `makeBooking()` hands this to `changeWhoComes()`, otherwise to `bookOnce()`. The
  // body says EDITAR or INCLUIR accordingly, and lists all who come, not just the difference.
  send: (booking) => PoolService.confirmAppointment({ body: poolRequest(booking) }),
};
