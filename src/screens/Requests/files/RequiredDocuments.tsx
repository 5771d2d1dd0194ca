import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { mayLose } from '#/screens/HolderData/contacts';
import { Slots, useAttachmentSlots } from '#/screens/Requests/files/papers';
import type { Demand } from '#/screens/Requests/files/readRefusal';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import { fieldNames } from '#/screens/Requests/people/proof';
import type { Sent } from '#/screens/Requests/uploadToOrder';
import type { Step } from '#/services/requestRecords';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

export type Proof = {
  demand: Demand;
  step: Step;
  busy: boolean;
  /** Saves the step once more, with these. */
  onSave: (upload: () => Promise<Sent>) => Promise<unknown>;
  onCancel: () => void;
};

/** Lies over a step: what has changed there is accepted only with papers. */
export function RequiredDocuments({ demand: { of, fields, codes }, step, busy, onSave, onCancel }: Proof) {
  const { kind } = useFlow();
  const { order, forms } = useFilling();
  const usual = of ? (kinshipOf(forms, of.parentesco)?.anexos ?? []) : [`ANEXO_${kind}_DOCUMENTO_PESSOAL`];
  const documents = useAttachmentSlots(codes ?? usual, { step, of: of ?? order.pedido.titular });
  const changed = fieldNames(fields);
  const isOffered = documents.slots.length > 0;
  const cancel = async () => {
    if (await mayLose(documents.hasNew)) onCancel();
  };
  return (
    <Screen
      left="close"
      title="Documento obrigatório"
      onBack={cancel}
      busy={busy}
      {...documents.header}
      foot={
        <>
          <TolvButton
            title="Salvar"
            disabled={!isOffered || !!documents.missing.length}
            onPress={() => onSave(documents.upload)}
          />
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
      {!isOffered && (
        <TolvText>
          Não encontramos o documento que este parentesco pede. Toque em "Cancelar" e confira o parentesco do
          dependente. Se estiver certo, procure a Central de Atendimento de uma unidade.
        </TolvText>
      )}
      <Slots slots={documents.slots} />
    </Screen>
  );
}
