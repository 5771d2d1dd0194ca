/*
 * Makes up each person's notifications on request instead of storing them: their number comes from
 * the person, their texts from `texts` in turn, their times from `notifiedAt`. Only the ids
 * somebody has read are kept, by CPF, and the list looks them up there.
 */
import { incomplete, route } from '../frame.ts';
import { mustHave } from '../mustHold.ts';
import { personOf } from '../whoIs.ts';

const texts = [
  ['VALIDADE_EXAME', 'Seu exame dermatológico está quase vencendo. Agende um novo na sua unidade.'],
  ['AGENDAMENTO', 'Lembrete: você tem aula de hidroginástica amanhã, às 9h, na unidade Centro.'],
  ['VALIDADE_CREDENCIAL', 'Sua credencial vale por mais um ano. Bom proveito!'],
  ['AGENDAMENTO', 'Seu almoço de sexta-feira está confirmado. Chegue com 10 minutos de antecedência.'],
  ['AGENDAMENTO_DEP', 'A aula de natação da sua filha mudou para as 10h.'],
  ['VALIDADE_CREDENCIAL_DEP', 'A credencial do seu filho venceu. Renove pelo aplicativo.'],
  ['VALIDADE_EXAME_DEP', 'O exame dermatológico do seu marido venceu. Sem ele não se entra na piscina.'],
];

/**
 * With 31 hours between them, neighbours differ in the time of day as well as the date.
 */
const between = 31 * 60 * 60_000;
const newestId = 5000;
/**
 * The newest seven, ids 5000 to 4994, start unread; older ones count as read from the start.
 */
const unread = 7;

export const notifications = [
  route('GET', 'notificacoes', (call) => {
    const { member } = call.state;
    const { cpf, notificacoes } = personOf(call);
    // `Number(null)` would be 0, a valid page, so an absent one is turned into NaN, which fails
    // the check.
    const page = Number(call.query.get('page') ?? Number.NaN);
    const size = Number(call.query.get('size'));
    if (!(page >= 0 && size > 0)) throw incomplete();
    const all = Array.from({ length: notificacoes }, (_, i) => {
      const [tipoDeNotificacao, conteudo] = texts[i % texts.length]!;
      const id = newestId - i;
      return {
        id,
        tipoDeNotificacao,
        conteudo,
        dataDeCriacaoEmMillis: member.notifiedAt - i * between,
        visualizada: i >= unread || !!member.read[cpf]?.includes(id),
      };
    });
    // Pages count from 0: of 20 entries in eights, page 2 holds the last four and `totalPages` is
    // 3.
    return { content: all.slice(page * size, (page + 1) * size), totalPages: Math.ceil(all.length / size) };
  }),
  route('PUT', 'notificacoes/leitura', (call) => {
    const { cpf } = personOf(call);
    const { ids } = call.body;
    const { read } = call.state.member;
    mustHave(ids, (all: unknown) => Array.isArray(all) && all.every(Number.isInteger));
    // The set keeps an id once, however often it is reported.
    read[cpf] = [...new Set([...(read[cpf] ?? []), ...ids])];
    return { cod: 'COD_SUCESSO' };
  }),
];
