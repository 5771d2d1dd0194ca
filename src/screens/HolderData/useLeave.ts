import { useNavigation } from '@react-navigation/native';
import { showDialog } from '#/components/dialogs';

/** Where a form's back button leads: what was changed and not saved is not lost without a question. */
export function useLeave(changed: boolean, reset?: () => void) {
  const navigation = useNavigation();
  return async () => {
    if (changed) {
      const choice = await showDialog({
        title: 'Sair sem salvar?',
        messageDescription: 'O que você mudou aqui ainda não foi salvo.',
        actionButtonText: 'Continuar aqui',
        closeButton: 'Sair sem salvar',
      });
      if (choice !== 'close') return;
      reset?.();
    }
    navigation.goBack();
  };
}
