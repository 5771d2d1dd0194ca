/*
 * Asks members three questions about their own record and notes a proof for the device once all
 * are answered rightly; `mayChangeContacts` looks for that proof. Questions and options are not
 * stored but built anew by `questionsFor` on each call, so listing and checking agree only while
 * the record stays the same. Wrong attempts are counted by credential in `wrongAnswers`.
 */
import { incomplete, openRoute, Refusal } from '../frame.ts';
import type { Credenciado } from '../people.ts';
import type { State } from '../state.ts';
import { byCredential, named } from '../whoIs.ts';

type Answer = { idPergunta?: number; idResposta?: number; pergunta?: string; resposta?: string };

export type Proof = { credencial: number; deviceId: string };

/**
 * After the third wrong attempt in a row, `checkTries` refuses both listing and answering.
 */
const mostTries = 3;

const table: {
  id: number;
  detalhamento: string;
  right: (member: Credenciado) => string | number;
  /**
   * Gets the right answer as a number, which is NaN for names and districts; those entries ignore
   * it.
   */
  others: (right: number) => (string | number)[];
}[] = [
  {
    id: 7,
    detalhamento: 'Qual é o primeiro nome da sua mãe?',
    // Takes the second entry of `filiacao` for the mother, so there must be two.
    right: ({ filiacao }) => filiacao[1]!.nome.split(' ')[0]!,
    others: () => ['APARECIDA', 'LOURDES', 'SEBASTIANA'],
  },
  {
    id: 3,
    detalhamento: 'Em que ano você nasceu?',
    right: ({ dataDeNascimento }) => Number(dataDeNascimento.slice(0, 4)),
    // Born in 1985, one chooses among 1982, 1985, 1987 and 1990.
    others: (year) => [year - 3, year + 2, year + 5],
  },
  {
    id: 5,
    detalhamento: 'Em que bairro você mora?',
    right: ({ enderecos }) => enderecos[0]!.bairro,
    others: () => ['Vila Mariana', 'Santana', 'Butantã'],
  },
];

const questionsFor = (member: Credenciado) =>
  table.map(({ id, detalhamento, right, others }) => {
    const answer = right(member);
    // Sorting gives the same order on each call, which the option ids depend on, as they are
    // positions. For 1985 among the years above, `rightId` is 2.
    const options = [answer, ...others(Number(answer))].map(String).sort();
    return {
      rightId: options.indexOf(String(answer)) + 1,
      question: {
        id,
        detalhamento,
        opcaoResposta: options.map((opcaoResposta, i) => ({ id: i + 1, opcaoResposta })),
      },
    };
  });

function checkTries({ member }: State, credencial: number) {
  if ((member.wrongAnswers[credencial] ?? 0) >= mostTries) throw new Refusal(403, 'COD_TENTATIVAS_EXCEDIDAS');
}

export const questions = [
  openRoute('GET', 'autenticacao/listagem-perguntas', ({ state, query }) => {
    const person = byCredential(state, query.get('credencial'));
    if (!person) return [];
    checkTries(state, person.credencial!);
    // `rightId` is left out, so the answer doesn't tell which option is right.
    return questionsFor(person.credenciado!).map(({ question }) => question);
  }),

  openRoute('POST', 'autenticacao/valida-respostas', ({ state, body, headers }) => {
    const { credencial, credenciado } = named(state, { credencial: body.credencial });
    checkTries(state, credencial!);
    // Answers are expected in the order 3, 5, 7, although the listing follows the table: 7, 3, 5.
    const asked = questionsFor(credenciado!).sort((a, b) => a.question.id - b.question.id);
    const answers: Answer[] = body.perguntasRespostas ?? [];
    // In the order of the questions' numbers, each with its own words and those of the chosen option.
    const areMeant = asked.every(({ question: { id, detalhamento, opcaoResposta } }, i) => {
      const { idPergunta, idResposta, pergunta, resposta } = answers[i] ?? {};
      const chosen = opcaoResposta.find((option) => option.id === idResposta);
      return idPergunta === id && pergunta === detalhamento && !!chosen && resposta === chosen.opcaoResposta;
    });
    // Thrown before the counter is touched, so a malformed request is not a wrong attempt.
    if (!areMeant) throw incomplete();
    const areRight = asked.every(({ rightId }, i) => answers[i]!.idResposta === rightId);
    const { wrongAnswers, proofs } = state.member;
    // Written before the refusal below, or wrong attempts would never add up.
    wrongAnswers[credencial!] = areRight ? 0 : (wrongAnswers[credencial!] ?? 0) + 1;
    if (!areRight) throw new Refusal(400, 'COD_RESPOSTAS_INCORRETAS');
    proofs.push({ credencial: credencial!, deviceId: headers.get('device-id') ?? '' });
    return { cod: 'COD_SUCESSO' };
  }),
];
