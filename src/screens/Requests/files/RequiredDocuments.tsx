/*
 * Asks for the documents that prove a change and lets the user save only when no slot is empty.
 * The attached files belong to the caller: they come in through `slots` and are changed through
 * each slot's `onChange`. While files are selected, `selectionHeader` is spread over the screen's
 * own header, so going back clears the selection instead of cancelling.
 */
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { mayLose } from '#/contexts/mayLose';
import type { Demand } from '#/screens/Requests/files/readRefusal';
import { missingIn, Slots, selectionHeader } from '#/screens/Requests/files/Slots';
import type { Slot } from '#/screens/Requests/files/usePapers';
import { fieldNames } from '#/screens/Requests/people/proof';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/**
 * Empty `slots` mean that no fitting document was found. "Salvar" is then disabled and a text
 * sends the user to "Cancelar".
 */
export type Proof = {
  demand: Demand;
  slots: Slot[];
  busy: boolean;
  /** Saves the step once more. */
  onSave: () => Promise<unknown>;
  onCancel: () => void;
};

/** Covers a step whose changes are accepted only with documents. */
export function RequiredDocuments({ demand: { of, fields }, slots, busy, onSave, onCancel }: Proof) {
  // If this is empty, the text asks for the document without naming edited fields.
  const changed = fieldNames(fields);
  const cancel = async () => {
    // Asks about a loss only if some slot holds more files than it keeps: with one kept and two
    // attached, it does. A refusal leaves everything as it is.
    if (!(await mayLose(slots.some(({ value, kept }) => value.length > kept.length)))) return;
    // The files outlive this screen, so each slot is put back to `before` prior to closing;
    // otherwise the cancelled files would stay attached.
    for (const { before, onChange } of slots) onChange(before);
    onCancel();
  };
  return (
    <Screen
      left="close"
      title="Documento obrigatório"
      onBack={cancel}
      busy={busy}
      {...selectionHeader(slots)}
      foot={
        <>
          <TolvButton title="Salvar" disabled={!slots.length || !!missingIn(slots).length} onPress={onSave} />
          <TolvButton look="plain" title="Cancelar" onPress={cancel} />
        </>
      }
    >
      {of && (
        <TolvText heading style={theme.text.heading}>
          {StringUtils.formatFullSocialName(of)}
        </TolvText>
      )}
      <RichText style={theme.text.large}>
        {changed.length
          ? `Identificamos que você editou os campos:<br/><br/><b>${changed.join('<br/>')}</b><br/><br/>Neste caso é obrigatório anexar o documento comprobatório descrito abaixo`
          : 'É obrigatório anexar o documento comprobatório descrito abaixo'}
      </RichText>
      {!slots.length && (
        <TolvText>
          Não encontramos o documento que este parentesco pede. Toque em "Cancelar" e confira o parentesco do
          dependente. Se estiver certo, procure a Central de Atendimento de uma unidade.
        </TolvText>
      )}
      <Slots slots={slots} />
    </Screen>
  );
}
