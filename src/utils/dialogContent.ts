import type { icons } from '#/assets/icons';

/** What a dialog shows. */
export type DialogContent = {
  title: string;
  /** A heading above the message. */
  messageTitle?: string;
  messageDescription: string;
  /** The main button. */
  actionButtonText?: string;
  /** The second button. */
  closeButton?: string;
  messageDescriptionIcon?: keyof typeof icons;
  iconDirection?: 'row' | 'column';
  colorIcon?: string;
  iconDescription?: string;
  /** It stays open over what comes back when the phone has ended the app. */
  isVital?: boolean;
};
