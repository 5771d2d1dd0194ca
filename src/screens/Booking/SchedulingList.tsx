import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { showDialog } from '#/components/dialogs';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { tell } from '#/components/tell';
import { checkVisitor } from '#/contexts/visitorManager';
import { keyValue } from '#/platform/keyValue';
import { isYes } from '#/screens/Booking/flow';
import { kindOf } from '#/screens/Booking/kinds';
import { notChecked } from '#/screens/Booking/refuseBooking';
import { useMenu } from '#/screens/Booking/useMenu';
import { mayBeDone } from '#/services/call';
import type { MenuEntry } from '#/store/records';
import { getBlobMessage } from '#/store/texts';
import { featureOf } from '#/utils/features';
import { keyStorage } from '#/utils/keyStorage';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

const { schedulingList: words, requestError } = strings;

const failed = { title: requestError.title, messageDescription: requestError.bookingFailed };

/** What can be booked. Whether somebody may book it is asked when they choose it. */
export default function SchedulingList() {
  const navigation = useNavigation();
  const entries = useMenu();
  const [checking, setChecking] = useState(false);

  useEffect(() => {
    checkVisitor();
  }, []);

  const choose = async ({ id, tipo }: MenuEntry) => {
    if (id === words.idMySchedulesItem) return navigation.navigate(routesName.mySchedules);
    const { route, check, welcome, readOnly } = kindOf(id) ?? {};
    if (!route) return showDialog({ ...failed, actionButtonText: 'Continuar' });

    const params = { actionChoosen: tipo, actionChoosenId: id };
    // The flow that several kinds share finds here which of them it was opened for.
    if (route === routesName.exposureNavigator.navigatorName) keyValue.set(keyStorage.schedulyType, id);
    const open = () => navigation.dispatch(CommonActions.navigate(route, params));
    if (!welcome) return open();

    setChecking(true);
    const answer = await check?.();
    const text = await getBlobMessage(welcome);
    setChecking(false);

    const isRefused = !!answer && !isYes(answer);
    if (isRefused && (!readOnly || mayBeDone(answer))) {
      return tell(answer, { fallback: answer.kind === 'noAnswer' ? notChecked : failed });
    }
    const { title = '', messageDescription = '', routes, actionButtonText } = text;
    const choice = await showDialog({
      title,
      messageDescription,
      routes,
      actionButtonText: isRefused ? readOnly : actionButtonText,
    });
    if (choice === 'action' && !isRefused) open();
  };

  return (
    <Screen left="drawer" title={words.title} busy={checking}>
      {!entries && <Loading />}
      {entries?.length === 0 && <Notice feature="bookings" text={words.unavailableSchedules} />}
      <Rows>
        {entries?.map((entry) => (
          <Row
            key={entry.id}
            feature={featureOf(kindOf(entry.id)?.route ?? routesName.mySchedules)}
            text={entry.tipo}
            onPress={() => choose(entry)}
          />
        ))}
      </Rows>
    </Screen>
  );
}
