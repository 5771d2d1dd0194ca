import { showDialog } from '#/components/dialogs';
import { VisitorService, type VisitorSignUp } from '#/services/visitor';
import { explain } from '#/store/explain';
import { strings } from '#/utils/strings';

/** Registers a visitor. Gives the new visitor's number, or nothing once the person was told what happened. */
export async function signUpVisitor(body: VisitorSignUp) {
  const answer = await VisitorService.singUpVisitor({ body });
  const data = answer.kind === 'accepted' ? answer.data : undefined;
  if (data?.visitante && [undefined, 200, 201].includes(data.status)) return data.visitante;
  const content =
    answer.kind === 'accepted'
      ? { title: strings.requestError.title, messageDescription: strings.requestError.unavailableService }
      : await explain(answer);
  await showDialog(content);
}
