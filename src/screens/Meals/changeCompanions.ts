/*
 * Changes the companions of a booked meal through `changeOnce`, and supplies the means to tell
 * whether a change took effect. `send` makes the request, while `look` reads the group and
 * compares it with the wish, so a change can be recognised without its own answer.
 */
import { changeOnce } from '#/contexts/changeOnce';
import { isYes } from '#/screens/Booking/flow';
import { whoComes } from '#/screens/Orders/whoComes';
import { readAs } from '#/services/call';
import { type BookingGroupMember, scheduleFoodsService } from '#/services/diningHall';
import { reread } from '#/services/query';
import type { MyScheduleItem } from '#/services/scheduling';

/** A meal whose companions change. */
export type Meal = Pick<MyScheduleItem, 'grupoId' | 'dataInicio'>;

/** The credential numbers of those who come along. */
export const companionsOf = (group: BookingGroupMember[]) =>
  group.filter(({ agendado }) => agendado).map(({ credencial }) => credencial);

/** Changes who comes along to the meal of a group. */
export const changeCompanions = (
  credencial: number | undefined,
  { grupoId, dataInicio: at }: Meal,
  companions: number[],
) =>
  changeOnce({
    kind: `companions ${grupoId}`,
    wish: { at, companions },
    send: () =>
      scheduleFoodsService.editDependents({ body: { credencial, credenciais: companions, grupoId } }),
    isYes,
    look: () =>
      readAs(
        scheduleFoodsService.dependentsInvited({ path: { credencial }, query: { grupoId } }),
        (group) => {
          const now = companionsOf(group);
          // Order does not matter: [7, 9] matches [9, 7]. Without the length check, [7] alone
          // would pass for a wish of [7, 9], as `every` only looks at who is there now.
          return now.length === companions.length && now.every((one) => companions.includes(one));
        },
      ),
    reread: () => reread(scheduleFoodsService.dependentsInvited, whoComes),
  });
