/*
 * Shows an alert with one button that asks the person to choose the file or take the photo again.
 */
import { systemAlert } from '#/platform/systemAlert';

export const tellFileLost = () =>
  systemAlert(
    'O arquivo não chegou',
    'O celular fechou o aplicativo enquanto outro estava aberto. Escolha o arquivo ou tire a foto de novo, por favor.',
    ['Ok, entendi'],
  );
