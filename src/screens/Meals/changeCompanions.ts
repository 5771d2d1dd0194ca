import { type Outcome, unknown } from '#/screens/Booking/bookOnce';
import { mayBeDone } from '#/services/call';
import { type BookingGroupMember, scheduleFoodsService } from '#/services/diningHall';
import type { MyScheduleItem } from '#/services/scheduling';

/** The credential numbers of those who come along. */
export const companionsOf = (group: BookingGroupMember[]) =>
  group.filter(({ agendado }) => agendado).map(({ credencial }) => credencial);

/** Changes who comes along to the meal of a group. */
export async function changeCompanions(
  credencial: number | undefined,
  { grupoId, dataInicio: at }: Pick<MyScheduleItem, 'grupoId' | 'dataInicio'>,
  companions: number[],
): Promise<Outcome> {
  const body = { credencial, credenciais: companions, grupoId };
  const answer = await scheduleFoodsService.editDependents({ body });
  if (answer.kind === 'accepted') return { step: 'made', at };
  if (mayBeDone(answer)) {
    const group = await scheduleFoodsService.dependentsInvited({ path: { credencial }, query: { grupoId } });
    if (group.kind !== 'accepted') return unknown(at, group);
    const now = companionsOf(group.data);
    if (now.length === companions.length && now.every((one) => companions.includes(one))) {
      return { step: 'made', at };
    }
  }
  return { step: 'refused', answer };
}
