import { tell } from '#/components/tell';
import { VisitorService, type VisitorSignUp } from '#/services/visitor';

/** Registers a visitor. Gives the new visitor's number, or nothing once the person was told what happened. */
export async function signUpVisitor(body: VisitorSignUp) {
  const answer = await VisitorService.singUpVisitor({ body });
  const data = answer.kind === 'accepted' ? answer.data : undefined;
  if (data?.visitante && [undefined, 200, 201].includes(data.status)) return data.visitante;
  tell(answer);
}
