/*
 * Holds the code in local state until it is long enough, then hands it to `onAnswer` once
 * confirmed. Both the button and the keyboard's submit go through `answer`, so neither skips the
 * check.
 */
import { useState } from 'react';
import { Dialog } from '#/components/Dialog';
import { TextField } from '#/components/form/TextField';

/** Asks for the security code of a saved card. `onAnswer` gets nothing if the person cancels. */
export function CvvDialog({ onAnswer }: { onAnswer: (cvv?: string) => void }) {
  const [cvv, setCvv] = useState('');
  const [error, setError] = useState<string>();
  // "12" sets the error and keeps the dialog open; "012" passes, as the code stays a string.
  const answer = () => (cvv.length < 3 ? setError('Preencha o CVV corretamente.') : onAnswer(cvv));
  return (
    <Dialog
      visible
      title="Código de verificação do cartão"
      onDismiss={() => onAnswer()}
      buttons={[
        { title: 'Continuar', onPress: answer },
        { title: 'Cancelar', onPress: () => onAnswer() },
      ]}
    >
      <TextField
        label="CVV"
        value={cvv}
        onChangeText={setCvv}
        mask="999"
        autoComplete="cc-csc"
        autoFocus
        error={error}
        onSubmit={answer}
      />
    </Dialog>
  );
}
