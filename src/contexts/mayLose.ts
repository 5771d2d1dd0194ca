import { showDialog } from '#/contexts/dialogs';

/** What was changed and not saved is not lost without a question. Gives whether it may be. */
export async function mayLose(changed: boolean) {
  if (!changed) return true;
  const choice = await showDialog({
    title: 'Sair sem salvar?',
    messageDescription: 'O que você mudou aqui ainda não foi salvo.',
    actionButtonText: 'Continuar aqui',
    closeButton: 'Sair sem salvar',
  });
  return choice === 'close';
}
