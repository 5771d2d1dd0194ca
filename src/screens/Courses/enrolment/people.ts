import { RealmHelper } from '#/database/RealmHelper';
import { changeEnrolment, type Enrolment, useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { inTurn, placeNumber } from '#/screens/Courses/enrolment/turn';
import type { Answer } from '#/services/call';
import {
  type DependentEligibility,
  onlineSubscriptionsService as service,
} from '#/services/onlineSubscriptions';
import { question } from '#/services/query';
import { heldText } from '#/store/texts';
import type { DialogContent } from '#/utils/dialogContent';

/** `person` is a credential number; `why` is there if this person can't be enrolled. */
export type Candidate = { person: string; why?: DialogContent };

const isCode = (reason: string) => /^[A-Z\d_]+$/.test(reason);

async function inWords(reason: DependentEligibility['mensagem']): Promise<DialogContent> {
  const text =
    typeof reason !== 'string'
      ? reason
      : isCode(reason)
        ? await heldText('onlineSubscriptionMessages', reason)
        : { conteudo: reason };
  return {
    title: text?.titulo || 'Atenção',
    messageDescription: text?.conteudo || 'Inscrição não permitida',
    actionButtonText: text?.botao || 'OK, entendi',
  };
}

const candidate = async ({ mat_codigo, permiteInscricao, mensagem }: DependentEligibility) => ({
  person: String(mat_codigo),
  why: permiteInscricao === true ? undefined : await inWords(mensagem),
});

/** The numbers that tell the servers who the chosen person is. Without an own CPF it is that of the logged-in one. */
export async function identityOf({ person }: Enrolment) {
  const family = await RealmHelper.getCredentialList();
  const member = family.find(({ user }) => String(user.credencial) === person)?.user;
  return {
    credencial: person ? (member?.credencial ?? person) : undefined,
    cpf: member?.cpf || family[0]?.user.cpf,
  };
}

/** Reads what the class asks of a person: a credential number, or an empty text for a visitor. */
export async function readCourse(person: string): Promise<Answer> {
  const enrolment = useEnrolment.getState()!;
  const { details, activity } = enrolment;
  const cpf = person ? undefined : (await identityOf({ ...enrolment, person })).cpf;
  const answer = await inTurn(() =>
    service.getCourseDetailsPreReq({
      path: { turmaId: activity.turmaId },
      query: { cpf, credencial: person || undefined, fila: placeNumber(enrolment) },
    }),
  );
  if (answer.kind !== 'accepted') return answer;
  const { participants } = useEnrolment.getState()!;
  const fresh = { observation: '', answers: {}, accepted: {}, uploaded: [] };
  const participant = { ...fresh, ...participants[person], course: { ...details, ...answer.data } };
  changeEnrolment({ participants: { ...participants, [person]: participant } });
  return answer;
}

/** Reads what the class asks of a person, and goes on to the next step with them. */
export async function choosePerson(person: string, isAlone = false): Promise<Answer> {
  const answer = await readCourse(person);
  if (answer.kind === 'accepted') changeEnrolment({ person, isAlone, step: 1 });
  return answer;
}

/** The family, and who of them can be enrolled. If there is only one person, it goes on to the next step at once. */
export const candidates = question('candidates', async ({ signal }): Promise<Answer<Candidate[]>> => {
  const { birth, activity } = useEnrolment.getState()!;
  // Only visitors are asked for their birth date.
  if (birth) return choosePerson('', true);
  const query = { idTurma: activity.turmaId };
  const answer = await inTurn(() => service.getDependentsList({ query, signal }));
  if (answer.kind !== 'accepted') return answer;
  const all = await Promise.all(answer.data.map(candidate));
  const [first] = all;
  if (all.length === 1 && !first!.why) return choosePerson(first!.person, true);
  return { ...answer, data: all };
});
