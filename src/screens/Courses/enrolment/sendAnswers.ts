/*
 * Sends a class's questionnaires in order, the files of each before the answers that name them,
 * and stops at the first failure. What the server has taken is noted on the participant, as answer
 * texts in `accepted` and file paths in `uploaded`, so another try skips it. The requests go
 * through `inTurn`, which cancels them once the enrolment or the person's turn is over.
 */
import { toast } from '#/platform/toast';
import { changeParticipant, participantOf, useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { identityOf } from '#/screens/Courses/enrolment/people';
import { kindOf, plainName } from '#/screens/Courses/enrolment/questionKinds';
import { keyOf, type Questionnaire, questionsOf } from '#/screens/Courses/enrolment/questionnaire';
import { inTurn, placeNumber } from '#/screens/Courses/enrolment/turn';
import {
  type CoursePreRequisite,
  onlineSubscriptionsService as service,
} from '#/services/onlineSubscriptions';
import type { PickedFile } from '#/utils/pickedFile';

type Values = Record<string, unknown>;

/** The answers to one questionnaire, by the questions' numbers. Questions without an answer are left out. */
export const answersTo = (questionnaire: Questionnaire, values: Values, page?: Questionnaire[]) =>
  Object.fromEntries(
    questionsOf(questionnaire, values, page).flatMap((question) => {
      const kind = kindOf(question);
      const value = values[keyOf(questionnaire, question)];
      // `flatMap` removes the outer list and leaves the pair of id and value for
      // `Object.fromEntries`. An unknown kind gives an empty list and so adds nothing.
      return kind?.isAnswer(value, question) ? [[question.id, kind.sent ? kind.sent(value) : value]] : [];
    }),
  );

/**
 * Gives undefined, which the callers pass on and which counts as a no.
 */
const notTaken = () => void toast('Não foi possível atualizar dados, tente novamente');

/** Sends the answers to a questionnaire or the terms, unless the server has just these. Gives whether it has them. */
export async function sendAnswer(id: CoursePreRequisite['id'], answers: object) {
  const enrolment = useEnrolment.getState()!;
  const { accepted } = participantOf(enrolment);
  const conteudoResposta = JSON.stringify(answers);
  // Compares the whole JSON text, so any changed answer sends the full set again.
  if (accepted[id] === conteudoResposta) return true;
  const { credencial, cpf } = await identityOf(enrolment);
  const body = {
    fila: placeNumber(enrolment) ?? '',
    conteudoResposta,
    cpf: cpf ?? '',
    credencial: String(credencial ?? ''),
    ipAceite: await enrolment.address,
    canal: 'APP',
  };
  const path = { turmaId: enrolment.activity.turmaId, id };
  const answer = await inTurn(() => service.submitResponsePreReq({ path, body }));
  // The enrolment or the turn has ended, so this stops without a toast.
  if (answer.kind === 'noAnswer' && answer.reason === 'cancelled') return false;
  if (answer.kind !== 'accepted') return notTaken();
  changeParticipant({ accepted: { ...accepted, [id]: conteudoResposta } });
  return true;
}

/** Sends the files of a questionnaire, one after the other. Gives whether the server has all of them. */
async function sendFiles(questionnaire: Questionnaire, values: Values, page: Questionnaire[]) {
  const { turmaId } = useEnrolment.getState()!.activity;
  const path = { turmaId, id: questionnaire.id };
  for (const question of questionsOf(questionnaire, values, page)) {
    if (question.tipo !== 'ANEXAR_ARQUIVO') continue;
    // Needs a list under each file question shown; its kind starts with an empty one.
    for (const file of values[keyOf(questionnaire, question)] as PickedFile[]) {
      // Read anew for each file, since the enrolment may have ended during the last upload and
      // `uploaded` has grown.
      const enrolment = useEnrolment.getState();
      if (!enrolment) return false;
      const { uploaded } = participantOf(enrolment);
      if (uploaded.includes(file.filePath)) continue;
      const { mime, filePath } = file;
      const part = { field: 'formData', name: plainName(file), mime, filePath };
      const answer = await inTurn(() =>
        service.submitSubscriptionData({ path, query: { pergunta: question.id }, file: part }),
      );
      if (answer.kind !== 'accepted') return notTaken();
      // Noted after each file: if the third of three fails, the next try sends only that one.
      changeParticipant({ uploaded: [...uploaded, filePath] });
    }
  }
  return true;
}

/** Sends each questionnaire its answers. Gives whether the server has all of them. */
export async function sendAnswers(questionnaires: Questionnaire[], values: Values) {
  for (const questionnaire of questionnaires) {
    // Asks for all possible questions, without `values`. Texts to read have none and are skipped,
    // whereas a questionnaire left blank still sends "{}".
    if (!questionsOf(questionnaire).length) continue;
    if (!(await sendFiles(questionnaire, values, questionnaires))) return false;
    if (!(await sendAnswer(questionnaire.id, answersTo(questionnaire, values, questionnaires)))) return false;
  }
  return true;
}
