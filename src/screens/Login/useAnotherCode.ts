import { StackActions, useNavigation } from '@react-navigation/native';
import { showDialog } from '#/contexts/dialogs';
import { routesName } from '#/utils/routesName';

const codeScreens: string[] = [
  routesName.smsCodeConfirmation,
  routesName.emailCodeConfirmation,
  routesName.smsVerification,
];

/** A verified code lets somebody set a password for some minutes. Then another one is needed. */
export function useAnotherCode() {
  const navigation = useNavigation();
  const open = () => navigation.getState()?.routes ?? [];
  return {
    /** Leads from the password to the screen of its code, which sends a new one. */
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
    /** Leads back to the password that waits for the new code. Gives false where none does. */
    bringBack: (token: string) => {
      const isAwaited = open().some(({ name }) => name === routesName.createNewPassword);
      if (isAwaited) {
        navigation.dispatch(StackActions.popTo(routesName.createNewPassword, { token }, { merge: true }));
      }
      return isAwaited;
    },
  };
}
