/*
 * Lists what the menu offers for booking and opens the flow of the entry that is tapped. The entry
 * for the person's own bookings goes straight to its route, while the others pass through
 * `openKind`.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { checkVisitor } from '#/contexts/visitorManager';
import { kindOf } from '#/screens/Booking/kinds';
import { openKind } from '#/screens/Booking/openKind';
import { useMenu } from '#/screens/Booking/useMenu';
import { featureOf } from '#/utils/features';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

const words = strings.schedulingList;

/** What can be booked. */
export default function SchedulingList() {
  const navigation = useNavigation();
  const entries = useMenu();

  // The empty dependency list runs the check on mount, not at each render.
  useEffect(() => {
    checkVisitor();
  }, []);

  // Missing entries mean that the menu is still awaited and show the loader; an empty list is an
  // answer and shows the notice. An id without a known kind takes the picture of the bookings
  // route.
  return (
    <Screen left="drawer" title={words.title}>
      {!entries && <Loading />}
      {entries?.length === 0 && <Notice feature="bookings" text={words.unavailableSchedules} />}
      <Rows>
        {entries?.map(({ id, tipo }) => (
          <Row
            key={id}
            feature={featureOf(kindOf(id)?.route ?? routesName.mySchedules)}
            text={tipo}
            onPress={() =>
              id === words.idMySchedulesItem
                ? navigation.navigate(routesName.mySchedules)
                : openKind(id, tipo, navigation)
            }
          />
        ))}
      </Rows>
    </Screen>
  );
}
