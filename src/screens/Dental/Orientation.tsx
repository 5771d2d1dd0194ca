/*
 * Shows the programme's introduction from the screen texts and sends the family on to the choice
 * of people. It writes nothing to the draft, and the button has a fixed label for when the texts
 * bring none.
 */
import { RichText } from '#/components/RichText';
import { TolvText } from '#/components/tolvText';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { go } from '#/screens/Dental/wizard';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

/** The first screen of a new inscription: what the programme is. */
export default function Orientation() {
  const { title, text, button } = useScreenText('INSCRICOES_ODONTO_PERIODO_OK', 'odonto');
  return (
    <WizardStep
      title="Odontologia"
      next={button('inscrever') || 'Fazer inscrição'}
      onNext={() => go('people')}
    >
      <TolvText heading style={theme.text.title}>
        {title}
      </TolvText>
      <RichText style={theme.text.large}>{text('texto1')}</RichText>
    </WizardStep>
  );
}
