/*
 * Turns a table of situations into the static help section of the sandbox page, one foldable block
 * for each feature. Rows about meal queues, special courses, cards and the taken seat are
 * generated from the data of those modules and follow it by themselves. The other rows are plain
 * sentences that nothing ties to the behaviour they describe, so a change of behaviour needs a
 * change of text here too. Each row passes through row, then list, and the finished HTML is joined
 * into one string when the module loads.
 */
import { cardEndings, cardNumbers } from '../cards.ts';
import { specialPlans } from '../courses/plans.ts';
import { queues } from '../diningHall/queues.ts';
import { ALWAYS_TAKEN } from '../ticketOffice/orders.ts';
import { escaped, list } from './html.ts';

/**
 * The left side says what to do, choose or type, the right side what comes of it. The callbacks
 * that map other tables name Row as their result, so that a value like [unit, note] is typed as a
 * pair and not as a string[] of any length.
 */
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
    'Cursos e oficinas',
    [
      ...specialPlans.map(({ titulo, note }): Row => [titulo, note]),
      ['Judô', 'um aviso para ler antes'],
      ['João', 'pode se inscrever, e mora em outro endereço'],
      ['Pedro', 'recusado: a credencial venceu'],
      ['Ana Clara', 'recusada pela idade'],
      ['José Ferreira e outros com a credencial vencida', 'recusados só na confirmação'],
      ['A segunda inscrição da mesma pessoa na turma', 'recusada'],
      ['Ioga da Maria', 'não pode ser cancelada'],
    ],
    'Outras turmas não têm fila. Uma inscrição a pagar vale quando o pagamento cai. Para abrir uma destas turmas por link: elas têm os números 101 a 111, nesta ordem.',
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
  [
    'Ingressos',
    [
      ['O Grande Circo Pequeno, 1ª sessão', '7º lugar na fila, depois 3º, depois os ingressos'],
      ['Circo, 2ª sessão', 'os ingressos acabam durante a espera'],
      ['Circo, 3ª sessão', 'a fila fecha durante a espera'],
      ['Circo, 4ª sessão', 'recusada pelo CPF'],
      [
        'Passos de Chuva e outras peças com mapa',
        `o lugar ${ALWAYS_TAKEN} parece livre, mas alguém é mais rápido`,
      ],
      ['Baile de Gala', 'a inteira custa R$ 1234,50'],
      ['Leitura no Escuro', 'sem mapa dos lugares'],
      ['Sarau da Varanda', 'uma sessão em cada situação'],
      ['Sessão da Tarde: O Carteiro', 'o segundo pedido da mesma pessoa é recusado'],
      ['Quem já comprou 4 ingressos de uma sessão', 'não passa da fila'],
      ['João', 'tem duas unidades favoritas, e um Pix que é pago 20 segundos depois de consultado'],
      ['Carlos Alberto', 'tem três páginas de compras em março de 2024'],
    ],
    'Outras sessões não têm fila. Ingressos podem ser devolvidos até dois dias antes da sessão.',
  ],
  [
    'Pedidos de credencial',
    [
      ['Todo pedido enviado', 'a resposta vem em 2 minutos'],
      ['Sem foto', 'volta para corrigir'],
      ['CNPJ com final 0, 1, 2 ou 3', 'empresa não habilitada, MIS, a conferir, fale conosco'],
      ['Final 4', 'o próprio Tolv'],
      ['Final 6', 'habilitada, com um nome cheio de sinais'],
      ['Final 7', 'habilitada, sem os dados da empresa'],
      ['Qualquer outro', 'habilitada'],
      ['Aposentados e desempregados', 'são levados à Central de Atendimento'],
      ['Na edição de dados: outro nome, nascimento, RG, filiação ou foto', 'pede um documento'],
      ['Celular ou e-mail de outra pessoa, como (11) 98112-3457, do João', 'recusado'],
      ['Ana Maria', 'o filho Miguel precisa de uma foto'],
      ['Dalva', 'o marido Nilton precisa da certidão de casamento'],
      ['Quem é excluído da família', 'não entra mais com a credencial'],
    ],
    'O CNPJ precisa ter 14 números, por exemplo 12.345.678/0001-95. Em que situação está o pedido de cada pessoa, diz a lista de pessoas.',
  ],
  [
    'Odontologia',
    [
      ['Maria', 'pode inscrever a família; Pedro não, a credencial venceu'],
      ['Ana Maria', 'está inscrita, confirma o interesse e já foi chamada'],
      ['Dalva', 'está inscrita num programa antigo, que já não está na lista'],
      ['Vila Aurora', 'o primeiro dia está lotado, o segundo tem 3 vagas, o terceiro está fechado'],
      ['Às 18h30', 'parece livre, mas alguém é mais rápido'],
      ['Marisquel (Miguel)', 'sem dias'],
      ['Conceição, mãe da Ana Maria', 'agenda só para si'],
      ['Carlos, visitantes e quem tem a credencial vencida', 'não participam'],
    ],
  ],
];

/**
 * Recognises the rows whose left side is something to type, such as a card number. Digits and
 * spaces alone match, so "4111 1111" does, while "Às 8h" or "Final 4" contains letters and
 * doesn't. An empty text doesn't match either, because the pattern asks for at least one
 * character.
 */
const isNumber = (what: string) => /^[\d ]+$/.test(what);

/**
 * A number goes into a strong element, which the page's style makes selectable with one click,
 * ready to be copied into the app. It needs no escaping, since isNumber has let through nothing
 * but digits and spaces. Every other text, and the right side in both cases, is escaped, because
 * some of them come from other modules.
 */
const row = ([what, then]: Row) =>
  `<li><span>${isNumber(what) ? `<strong>${what}</strong>` : escaped(what)}</span><span>${escaped(then)}</span></li>`;

/**
 * Computed once at import, so a change in the tables shows only after a restart. The feature and
 * the closing note are inserted as HTML without escaping, unlike the rows: an ampersand or an
 * angle bracket in them has to be written as an entity. A feature without a note gets no
 * paragraph, where the bare value would print "undefined".
 */
export const guidePart = guide
  .map(
    ([feature, rows, more]) =>
      `<details><summary>${feature}</summary>${list(rows.map(row))}${more ? `<p>${more}</p>` : ''}</details>`,
  )
  .join('');
