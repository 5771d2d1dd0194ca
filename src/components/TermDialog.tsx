import { type ReactNode, useState } from 'react';
import { Dialog } from '#/components/Dialog';
import { CheckBox } from '#/components/form/CheckBox';

type Props = {
  visible: boolean;
  title: string;
  /** The term. */
  children: ReactNode;
  /** The term is there to be read: only then can it be accepted. */
  ready: boolean;
  checkboxLabel: string;
  button: string;
  /** A second button that leaves without accepting. */
  closeButton?: string;
  onAccept: () => unknown;
  onClose: () => void;
};

/** A term with a box to tick and one button. */
export function TermDialog({
  visible,
  title,
  children,
  ready,
  checkboxLabel,
  button,
  closeButton,
  onAccept,
  onClose,
}: Props) {
  const [checked, setChecked] = useState(false);
  const [missing, setMissing] = useState(false);
  return (
    <Dialog
      visible={visible}
      title={title}
      onDismiss={onClose}
      buttons={[
        { title: button, disabled: !ready, onPress: () => (checked ? onAccept() : setMissing(true)) },
        ...(closeButton ? [{ title: closeButton, onPress: onClose }] : []),
      ]}
    >
      {children}
      {ready && (
        <CheckBox
          label={checkboxLabel}
          checked={checked}
          onChange={setChecked}
          error={missing && !checked ? 'É necessário aceitar o termo para continuar.' : undefined}
        />
      )}
    </Dialog>
  );
}
