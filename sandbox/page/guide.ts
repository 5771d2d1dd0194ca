import { cardEndings, cardNumbers } from '../cards.ts';
import { queues } from '../diningHall/queues.ts';
import { escaped, list } from './html.ts';

type Row = [what: string, then: string];

/** What somebody who tries the app can bring about, feature by feature. */
const guide: [feature: string, rows: Row[], more?: string][] = [
  [
    'Agendamentos em geral',
    [
      ['Às 10h e ao meio-dia', 'sempre lotado'],
      ['Às segundas-feiras', 'tudo fechado, menos as piscinas'],
      ['Ponte Velha', 'só há horários à tarde'],
      ['Costa Azul (aulas, Central) e Rio das Garças (exames)', 'há dias, mas os horários acabaram'],
      ['Aula do João que já começou', 'não pode mais ser excluída'],
    ],
  ],
  [
    'Refeições',
    [
      ['Jardim das Palmeiras e as outras', 'uma fila de meio minuto, depois os horários'],
      ...Object.entries(queues).map(([unit, { note }]): Row => [unit, note]),
      ['Às 13h30', 'parece livre, mas alguém é mais rápido'],
      ['João', 'já tem almoço no próximo dia'],
      ['Conceição, mãe da Ana Maria', 'não pode ir, pela idade'],
      ['Carlos Alberto', 'não pode agendar'],
      ['Marcos Teixeira', 'nenhuma unidade tem lugar'],
    ],
  ],
  [
    'Aulas',
    [
      ['Dança, Ioga, Hidroginástica', 'cada uma tem um motivo para não agendar'],
      ['Musculação', 'sem horários nesta semana'],
      ['A terceira aula da semana, a segunda do dia', 'recusada'],
      ['Uma hora em que já há outro agendamento', 'recusada'],
      ['Ana Maria', 'não está inscrita'],
    ],
  ],
  [
    'Central de Atendimento',
    [
      ['Dias que terminam em 5', 'lotados'],
      ['Estação Norte', 'nenhum dia livre'],
      ['Edifício Sede', 'mostra instruções antes'],
      ['Carlos Alberto', 'recusado pela idade'],
    ],
  ],
  [
    'Bibliotecas, exposições e atividades',
    [
      ['Biblioteca do Parque', 'até 4 lugares por agendamento'],
      ['Biblioteca do Largo', '1 lugar por agendamento'],
      ['Exposição no Rio Manso', 'sem dias'],
      ['A segunda visita do mesmo tipo em um dia', 'recusada'],
    ],
  ],
  [
    'Piscina',
    [
      ['Maria e Ana Clara', 'podem ir; Ana Clara só com um adulto'],
      ['João', 'exame vencido'],
      ['Pedro', 'credencial vencida'],
      ['Às 8h', 'uma pessoa por agendamento'],
      ['Piscina da Lagoa', 'um horário por dia'],
      ['Quem já vai a uma piscina no dia', 'recusado'],
    ],
  ],
  [
    'Cartões e pagamentos',
    [
      ...Object.entries(cardNumbers).map(([brand, number]): Row => [number, `${brand}: aprovado`]),
      ...Object.entries(cardEndings).map(
        ([ending, [number, then]]): Row => [number, `Final ${ending}: ${then}`],
      ),
    ],
    'Valem com qualquer nome e CVV e uma validade no futuro. Um cartão salvo é recusado com o CVV 000.',
  ],
  ['Pedidos de credencial', [['Sem foto', 'volta para corrigir depois de 2 minutos']]],
];

const isNumber = (what: string) => /^[\d ]+$/.test(what);

const row = ([what, then]: Row) =>
  `<li><span>${isNumber(what) ? `<strong>${what}</strong>` : escaped(what)}</span><span>${escaped(then)}</span></li>`;

export const guidePart = guide
  .map(
    ([feature, rows, more]) =>
      `<details><summary>${feature}</summary>${list(rows.map(row))}${more ? `<p>${more}</p>` : ''}</details>`,
  )
  .join('');
