import type { icons } from '#/assets/icons';

/** A link from a dialog's text to a screen of the app. */
export type DialogRoute = { route: string; key: string; text: string };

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
  routes?: DialogRoute[];
  messageDescriptionIcon?: keyof typeof icons;
  iconDirection?: 'row' | 'column';
  colorIcon?: string;
  iconDescription?: string;
};
