import { StackActions } from '@react-navigation/native';
import { purchaseClock } from '#/contexts/purchaseClock';
import { useChosenSession } from '#/screens/TicketOffice/chosenSession';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';

/** It is the person's turn: the purchase begins, where seats or tickets of the chosen session are taken. */
export function useLetIn() {
  const navigation = ticketsStack.useNavigation();
  return async ({ inPlaceOfThis = false } = {}) => {
    await purchaseClock.begin();
    const isNumbered = useChosenSession.getState()?.event.tipoEvento === 'NUMERADO';
    const next = isNumbered ? 'chooseTicketsMap' : 'chooseTickets';
    navigation.dispatch(inPlaceOfThis ? StackActions.replace(next) : StackActions.push(next));
  };
}
