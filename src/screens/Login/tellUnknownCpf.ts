import { showDialog } from '#/contexts/dialogs';

/** A member's record may lack the CPF. "action": they have a credential number. "close": they can sign up as visitors. */
export const tellUnknownCpf = () =>
  showDialog({
    title: 'CPF não encontrado',
    messageDescription: 'Você tem credencial do Tolv? Então entre com o número dela.',
    actionButtonText: 'Tenho',
    closeButton: 'Não tenho',
  });
