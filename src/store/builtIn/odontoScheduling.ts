/*
 * Holds the texts for calling people to a dental evaluation and for booking, changing or
 * cancelling it. Booking and changing have separate confirmation screens with the same 'sim' and
 * 'nao' keys, so the screen code is what tells the two answers apart. The lists of people and of
 * free times pass no buttons at all. $UNIDADE_SELECIONADA stays in its text as a placeholder for
 * the chosen unit.
 */
import type { TextRecord } from '../records.ts';
import { screen } from './screenRecord.ts';

/** The words of booking an evaluation. */
const odontoScheduling: TextRecord[] = [
  screen(
    'AGENDA_ODONTO_LISTA_SELECIONADOS_AVALIACAO',
    'Chamados para a avaliação',
    {
      descricao: 'Agende a avaliação de cada pessoa até o prazo.',
      complementar: 'Quem não agenda até o prazo volta para a lista de espera.',
    },
    { agendar: 'Agendar', alterar: 'Alterar', cancelar: 'Cancelar' },
  ),
  screen(
    'AGENDA_ODONTO_CANCELAMENTO_AGENDAMENTO',
    'Cancelar agendamento',
    { texto1: 'Deseja cancelar esta avaliação? Você pode agendar outra até o prazo.' },
    { sim: 'Sim, cancelar', nao: 'Não' },
  ),
  screen('AGENDA_ODONTO_LISTA_SELECIONADOS_POR_UNIDADE', 'Quem vai à avaliação?', {
    descricao: 'Escolha quem vai junto à unidade $UNIDADE_SELECIONADA.',
  }),
  screen('AGENDA_ODONTO_VAGAS_DISPONIVEIS_EDICAO', 'Outro dia ou horário', {
    descricao: 'Escolha quando a avaliação vai ser.',
  }),
  screen(
    'AGENDA_ODONTO_CONFIRMACAO_AGENDAMENTO',
    'Confirmar agendamento',
    { texto1: 'Deseja agendar a avaliação?' },
    { sim: 'Sim, agendar', nao: 'Não' },
  ),
  screen(
    'AGENDA_ODONTO_CONFIRMACAO_EDICAO_AGENDAMENTO',
    'Confirmar alteração',
    { texto1: 'Deseja trocar a avaliação?' },
    { sim: 'Sim, trocar', nao: 'Não' },
  ),
];

export default odontoScheduling;
