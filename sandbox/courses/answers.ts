/*
 * Serves what a class asks for before an enrolment and stores the replies in the shared `courses`
 * state. The GET handler lists the requirements, and the POST handler takes either a file or a
 * JSON text of answers. Files have to come first, because an answer to a file question is compared
 * with the names already stored for the logged-in person. Answers are kept under the key of the
 * person to be enrolled, which is how the enrolment finds them.
 */
import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { mustHold } from '../mustHold.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { askedPlan, isFree } from './catalogue.ts';
import { cpfOf, namedPerson } from './participants.ts';
import { checkPlace, checkTurn } from './queue.ts';
import type { Answers } from './records.ts';
import { isTerm, type Question, questionsOf, requirementsOf } from './requirements.ts';

function requirements(call: Call) {
  const plan = askedPlan(call);
  const { query } = call;
  checkPlace(call, plan, query.get('fila'));
  const person = namedPerson(call, query.get('credencial'));
  const isVisitor = person.credencial === null;
  mustHold(Object.fromEntries(query), {
    fila: /./,
    credencial: person.credencial,
    cpf: isVisitor ? person.cpf : '',
  });
  if (plan.isBroken) {
    return {
      cod: 'COD_FALHA_PRE_REQUISITOS',
      mensagem: 'Os pré-requisitos desta turma estão em atualização. Tente de novo mais tarde.',
    };
  }
  // On an empty list `every` is true, so a class that asks nothing reports no requirements, and
  // neither does one with terms alone. With `atDesk` there are requirements whatever the list
  // holds.
  const all = requirementsOf(plan);
  return {
    possuiPreRequisitos: !!plan.atDesk || !all.every(isTerm),
    possuiTermoAdesao: all.some(isTerm),
    possuiPagamento: !isFree(plan),
    permiteCompletarPreRequisitosOnline: !plan.atDesk,
    preRequisitos: all,
  };
}

function recordIn(text: string): Record<string, unknown> {
  try {
    return JSON.parse(text);
  } catch {
    // The parser's own error would not tell the caller that the request was at fault, so it
    // becomes a refusal.
    throw incomplete();
  }
}

/**
 * Several choices arrive as one text, such as "A, B", and each part must be among those offered.
 * With nothing offered no answer passes, so a file question needs its upload first.
 */
const someOf = (offered: string[]) => (given: unknown) =>
  String(given)
    .split(', ')
    .every((one) => offered.includes(one));

/** What a question is answered with. A file is named, and came before. */
function answerTo({ id, tipo, opcoes = [] }: Question, files: { question: string; name: string }[]) {
  const forms: Record<string, unknown> = {
    RADIO_BUTTON: /^(Sim|Não)$/,
    DATA_CALENDARIO: /^\d\d\/\d\d\/\d{4}$/,
    DATA_CALENDARIO_HORARIO: /^\d\d:\d\d$/,
    CHECK_BOX: someOf(opcoes.map(({ texto }) => texto)),
    CHECK_BOX_UNICO: true,
    ANEXAR_ARQUIVO: someOf(files.filter(({ question }) => question === id).map(({ name }) => name)),
  };
  return forms[tipo] ?? /\S/;
}

/** Takes the answers to a questionnaire, the consent to the terms, or a file that answers a question. */
function answer(call: Call) {
  const plan = askedPlan(call);
  const requirement = requirementsOf(plan).find(({ id }) => String(id) === call.params.id);
  if (!requirement) throw new Refusal(404, 'COD_SEM_RESULTADO');
  const { courses } = call.state;
  const by = ownerKey(personOf(call));

  if (call.body instanceof FormData) {
    checkTurn(call, plan);
    const file = call.body.get('formData');
    // An unknown question gives undefined here, which the next check refuses along with questions
    // of other types.
    const question = questionsOf(requirement).find(({ id }) => id === call.query.get('pergunta'));
    if (question?.tipo !== 'ANEXAR_ARQUIVO' || !(file instanceof File)) throw incomplete();
    courses.files.push({ question: question.id, name: file.name, by });
    return { cod: 'COD_SUCESSO' };
  }

  const { fila, credencial, conteudoResposta } = call.body;
  checkPlace(call, plan, fila);
  const person = namedPerson(call, credencial);
  mustHold(call.body, {
    fila: /./,
    credencial: person.credencial,
    cpf: cpfOf(call, person),
    conteudoResposta: /./,
    ipAceite: /^[\d.:a-f]{3,}$/i,
    canal: 'APP',
  });
  const given = recordIn(conteudoResposta);
  const files = courses.files.filter((file) => file.by === by);
  // A required question is checked even if its answer is absent, an optional one only if it was
  // answered.
  const asked = questionsOf(requirement, given).filter(({ id, obrigatorio }) => obrigatorio || id in given);
  mustHold(given, Object.fromEntries(asked.map((one) => [one.id, answerTo(one, files)])));
  const answers = { course: plan.id, requirement: requirement.id, owner: ownerKey(person), given };
  const isSame = ({ course, requirement, owner }: Answers) =>
    course === answers.course && requirement === answers.requirement && owner === answers.owner;
  // Answering again replaces the earlier answers, so there is at most one entry for each course,
  // requirement and owner.
  courses.answers = [...courses.answers.filter((one) => !isSame(one)), answers];
  return { cod: 'COD_SUCESSO' };
}

const path = 'inscricoes-online/cursos/{course}/pre-requisitos';

/** What a class asks for, and the answers to it. */
export const answers: Route[] = [route('GET', path, requirements), route('POST', `${path}/{id}`, answer)];
