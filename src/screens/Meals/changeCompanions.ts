import { type Answer, mayBeDone } from '#/services/call';
import { type BookingGroupMember, scheduleFoodsService } from '#/services/diningHall';
import type { MyScheduleItem } from '#/services/scheduling';

/** The credential numbers of those who come along. */
export const companionsOf = (group: BookingGroupMember[]) =>
  group.filter(({ agendado }) => agendado).map(({ credencial }) => credencial);

/** Gives the answer that refused the change, or nothing once it is made. */
export async function changeCompanions(
  credencial: number | undefined,
  grupoId: MyScheduleItem['grupoId'],
  companions: number[],
): Promise<Answer | undefined> {
  const body = { credencial, credenciais: companions, grupoId };
  const answer = await scheduleFoodsService.editDependents({ body });
  if (answer.kind === 'accepted') return;
  if (mayBeDone(answer)) {
    const group = await scheduleFoodsService.dependentsInvited({ path: { credencial }, query: { grupoId } });
    const now = group.kind === 'accepted' ? companionsOf(group.data) : undefined;
    if (now?.length === companions.length && now.every((one) => companions.includes(one))) return;
  }
  return answer;
}
