import { showDialog } from '#/contexts/dialogs';

/** Called before a page with unsaved changes is left: asks whether they may be lost, and gives the answer. */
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
