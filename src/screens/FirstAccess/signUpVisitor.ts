import { tell } from '#/contexts/tell';
import { authenticationService } from '#/services/authentication';
import { mayBeDone } from '#/services/call';
import { VisitorService, type VisitorSignUp } from '#/services/visitor';

/** Looks for a registration whose answer got lost: it has the mobile number that was typed. */
async function findVisitor({ cpf, celular }: VisitorSignUp) {
  const answer = await authenticationService.queryByCPF({ query: { cpf } });
  if (answer.kind !== 'accepted' || answer.data.celular?.slice(-4) !== celular.slice(-4)) return;
  return answer.data.visitante;
}

/** Registers a visitor. Gives the new visitor's number; if there is none, it tells why. */
export async function signUpVisitor(body: VisitorSignUp) {
  const answer = await VisitorService.singUpVisitor({ body });
  const data = answer.kind === 'accepted' ? answer.data : undefined;
  if (data?.visitante && [undefined, 200, 201].includes(data.status)) return data.visitante;
  const found = mayBeDone(answer) && (await findVisitor(body));
  if (found) return found;
  tell(answer);
}
