import { type Call, incomplete, Refusal, type Route, route } from '../frame.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { askedPlan, isFree } from './catalogue.ts';
import { namedPerson } from './participants.ts';
import { checkTurn } from './queue.ts';
import { isTerm, neededQuestions, requirementsOf } from './requirements.ts';

function requirements(call: Call) {
  const plan = askedPlan(call);
  const { query } = call;
  checkTurn(call, plan, query.get('fila'));
  namedPerson(call, query.get('credencial'), query.get('cpf'));
  if (plan.isBroken) {
    return {
      cod: 'COD_FALHA_PRE_REQUISITOS',
      mensagem: 'Os pré-requisitos desta turma estão em atualização. Tente de novo mais tarde.',
    };
  }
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
    throw incomplete();
  }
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
    const question = call.query.get('pergunta');
    if (!question || !(file instanceof File)) throw incomplete();
    courses.files.push({ question, name: file.name, by });
    return { cod: 'COD_SUCESSO' };
  }

  const { fila, credencial, cpf, ipAceite, canal, conteudoResposta } = call.body;
  checkTurn(call, plan, fila);
  const owner = ownerKey(namedPerson(call, credencial, cpf));
  const given = recordIn(conteudoResposta);
  const isAnswered = ({ id, tipo }: { id: string; tipo: string }) =>
    tipo === 'ANEXAR_ARQUIVO'
      ? courses.files.some(
          (file) => file.by === by && file.question === id && String(given[id]).includes(file.name),
        )
      : !!given[id];
  if (!/^[\d.:a-f]{3,}$/i.test(ipAceite) || canal !== 'APP') throw incomplete();
  if (!neededQuestions(requirement, given).every(isAnswered)) throw incomplete();
  courses.answers.push({ course: plan.id, requirement: requirement.id, owner, given });
  return { cod: 'COD_SUCESSO' };
}

const path = 'inscricoes-online/cursos/{course}/pre-requisitos';

/** What a class asks for, and the answers to it. */
export const answers: Route[] = [route('GET', path, requirements), route('POST', `${path}/{id}`, answer)];
