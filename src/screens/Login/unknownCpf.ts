import { showDialog } from '#/contexts/dialogs';

/** The record of a member may lack the CPF: the credential is tried first ("action"), then a visitor signs up ("close"). */
export const tellUnknownCpf = () =>
  showDialog({
    title: 'CPF não encontrado',
    messageDescription: 'Você tem credencial do Tolv? Então entre com o número dela.',
    actionButtonText: 'Tenho',
    closeButton: 'Não tenho',
  });
