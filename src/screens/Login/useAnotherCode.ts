import { StackActions, useNavigation } from '@react-navigation/native';
import { showDialog } from '#/contexts/dialogs';
import { routesName } from '#/utils/routesName';

const codeScreens: string[] = [
  routesName.smsCodeConfirmation,
  routesName.emailCodeConfirmation,
  routesName.smsVerification,
];

/** A code that was right lets the person set a password for some minutes. After that they need a new code. */
export function useAnotherCode() {
  const navigation = useNavigation();
  const open = () => navigation.getState()?.routes ?? [];
  return {
    /** Called on the password's screen: opens the screen of the last code again, which sends a new one. */
    ask: async () => {
      const choice = await showDialog({
        title: 'O código venceu',
        messageDescription: 'Vamos enviar outro. Depois você continua daqui, com a senha que escolheu.',
        actionButtonText: 'Enviar outro código',
        closeButton: 'Agora não',
      });
      const last = open().findLast(({ name }) => codeScreens.includes(name));
      if (choice === 'action' && last) navigation.dispatch(StackActions.push(last.name, last.params));
    },
    /** Called with a new code: leads back to the password's screen if that waits for one, and gives whether it does. */
    bringBack: (token: string) => {
      const isAwaited = open().some(({ name }) => name === routesName.createNewPassword);
      if (isAwaited) {
        navigation.dispatch(StackActions.popTo(routesName.createNewPassword, { token }, { merge: true }));
      }
      return isAwaited;
    },
  };
}
