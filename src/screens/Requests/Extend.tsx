/*
 * Shows the extension term with a box to tick, and prolongs the credential once the term is
 * accepted. The answer of the service decides what follows: a refusal is told here, while success
 * runs the family sync and then moves to the exhibition. The tick lives in this screen alone and
 * is not sent along.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { familySync } from '#/contexts/familySync';
import { tell } from '#/contexts/tell';
import { credentialRequest } from '#/services/credentialRequest';
import { useAnswer } from '#/services/query';
import { fetchExtensionTerm } from '#/store/terms';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

/** Prolongs a credential without a request: the member only accepts a term. */
export default function Extend() {
  const navigation = useNavigation();
  const { title, text, button } = useScreenText('TELA_CREDENCIAL_PRORROGACAO');
  const term = useAnswer(fetchExtensionTerm);
  const [accepted, setAccepted] = useState(false);

  // The button stands in the foot even while the term is loading or could not be fetched, so the
  // press has to check both the tick and the text. Without the second condition somebody could
  // accept a term that is not there.
  const extend = async () => {
    if (!accepted || !term.data) {
      await showDialog({
        title: 'Termos',
        messageDescription: 'É Necessário confirmar que esta de acordo com o texto na opção "estou ciente"',
        actionButtonText: 'Ok',
      });
      return;
    }
    const answer = await credentialRequest.prolong();
    // Anything but `accepted` ends here, before the sync and the change of screen. The member
    // stays on the page with the tick kept, and can press again.
    if (answer.kind !== 'accepted') return tell(answer, { fallback: { title: 'Erro' } });
    // The sync is awaited, so the exhibition opens after it and not in the middle of it.
    await familySync();
    showOnly(routesName.exhibition);
  };
  return (
    <Screen
      title="Prorrogar"
      foot={
        <>
          <TolvButton title={button('botao1') || 'Confirmar'} onPress={extend} />
          <TolvButton
            look="plain"
            title={button('botao2') || 'Cancelar'}
            onPress={() => navigation.goBack()}
          />
        </>
      }
    >
      {!!title && (
        <TolvText heading style={theme.text.heading}>
          {title}
        </TolvText>
      )}
      <Answered query={term}>
        {(html) => (
          <>
            <RichText>{html}</RichText>
            <CheckBox label={text('texto2') || 'Estou ciente'} checked={accepted} onChange={setAccepted} />
          </>
        )}
      </Answered>
    </Screen>
  );
}
