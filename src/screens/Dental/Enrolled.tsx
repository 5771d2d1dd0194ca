/*
 * Closes a new inscription by showing its number and offering two ways out: to the family's
 * inscription or to the home page. It sends nothing itself and reads the number that DentalTerm
 * left in the wizard.
 */
import { Result } from '#/components/Result';
import { TolvButton } from '#/components/TolvButton';
import type { Dental } from '#/screens/Dental/dental';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { go, useWizard } from '#/screens/Dental/wizard';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** Shown after a new inscription: its number. */
export default function Enrolled({ access, saved }: Dental) {
  const told = useWizard((wizard) => wizard.number);
  // The number from the answer just received wins. If sending gave none, the access data is tried,
  // then the saved inscription; if all lack it, the title ends after the colon.
  const number = told ?? access.numeroInscricao ?? saved?.numeroInscricao;
  const { title, text, button } = useScreenText('INSCRICOES_ODONTO_RESULTADO_OK', 'odonto');
  return (
    <WizardStep
      title={title}
      foot={
        <>
          <TolvButton
            look="secondary"
            title={button('minha-inscricao') || 'Ver minha inscrição'}
            onPress={() => go('mine')}
          />
          <TolvButton
            look="plain"
            title={button('home') || 'Ir para a página inicial'}
            onPress={() => showOnly(routesName.homePage)}
          />
        </>
      }
    >
      <Result feature="dental" title={`${text('texto1').replace('$NUMERO_PEDIDO', '')}: ${number ?? ''}`}>
        {text('texto2')}
      </Result>
    </WizardStep>
  );
}
