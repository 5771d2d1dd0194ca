/*
 * Names the people of a group meal from two sources: the server says who has a place, and the
 * family list in the realm supplies the full person where the `credencial` matches. Someone
 * outside that list is built from the server's number and name.
 */
import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/schemas';
import type { Booking } from '#/screens/Orders/bookings';
import { scheduleFoodsService } from '#/services/diningHall';
import { useAnswer } from '#/services/query';
import { StringUtils } from '#/utils/StringUtils';

/** The people of a meal that its holder booked, the holder first. Nobody while the server has not said who. */
export function useWhoComes({ tipo, grupoId }: Booking, isCredentialHolder = false): Person[] {
  const { mainUserLogged, credentialList } = useRealm();
  const credencial = mainUserLogged?.credencial;
  const { data: group = [] } = useAnswer(
    scheduleFoodsService.dependentsInvited,
    { path: { credencial }, query: { grupoId } },
    { enabled: isCredentialHolder && tipo === 'TABERNIL' && !!credencial },
  );
  // An empty group gives nobody, not the holder alone. If the group has entries but none is
  // `agendado`, the holder does stand alone.
  if (!mainUserLogged || !group.length) return [];
  const companions = group
    .filter(({ agendado }) => agendado)
    .map(
      ({ credencial, nome }): Person =>
        credentialList?.find(({ user }) => user.credencial === credencial)?.user ?? {
          credencial,
          nomeDoCredenciado: StringUtils.capitalizeAllWords(nome),
        },
    );
  return [mainUserLogged, ...companions];
}
