/*
 * Lets the family confirm its interest and adjust each person's periods and units before doing so.
 * The people come from the wizard's draft, and edits go back into it through changePerson, so
 * nothing reaches the server until the confirm button is pressed. Confirming checks that nobody
 * lacks a choice, sends everyone at once, refreshes the data and goes to the family's inscription.
 * Units are chosen on a screen of their own, which writes to the same draft.
 */
import { View } from 'react-native';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { Rows } from '#/components/Rows';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { toast } from '#/platform/toast';
import { changeDental, tellUndone } from '#/screens/Dental/changeDental';
import { type Dental, refreshDental, useDental } from '#/screens/Dental/dental';
import { dentalStack } from '#/screens/Dental/dentalStack';
import { holds, interestBody } from '#/screens/Dental/inscription';
import { PatientCell } from '#/screens/Dental/PatientCell';
import { toggled } from '#/screens/Dental/toggled';
import { useNameOf } from '#/screens/Dental/useNameOf';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { changePerson, go, useWizard } from '#/screens/Dental/wizard';
import { about, unitsInWords } from '#/screens/Dental/words';
import { dentalService, type Patient } from '#/services/dental';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

/**
 * The letter is what is kept in a person's periodos; the label is only shown.
 */
const periods = [
  ['M', 'Manhã (7h às 12h)'],
  ['T', 'Tarde (12h às 17h)'],
  ['N', 'Noite (17h às 21h)'],
] as const;

/**
 * Returns the first thing missing, or undefined when the person is complete. Periods come before
 * units, so someone lacking both is asked for the period first. The same message marks the
 * person's row and stops the confirmation.
 */
function lackOf({ periodos, unidades }: Patient) {
  if (!periodos.length) return 'Escolha o período.';
  return unidades.length ? undefined : 'Escolha a unidade.';
}

/** The family confirms that it still wants care, and can change when and where. */
export default function Interest({ saved }: Dental) {
  const { inscription } = useDental();
  const navigation = dentalStack.useNavigation();
  const nameOf = useNameOf();
  const { people } = useWizard(({ draft }) => draft);
  const { text, button } = useScreenText('RECONFIRMA_ODONTO_EDICAO_PERIODO_UNIDADE', 'odontoReconfirmation');

  const confirm = async () => {
    // The message itself serves as the test, as undefined means nothing is lacking. Only the first
    // incomplete person is named; the next one shows up on another try.
    const lacking = people.find(lackOf);
    if (lacking) return toast(about(nameOf(lacking.credencial), lackOf(lacking)!));
    const outcome = await changeDental(inscription, {
      kind: 'inscription',
      wish: { interest: people },
      send: () => dentalService.reconfirm({ body: interestBody(saved!, people) }),
      // Matching choices alone prove nothing: a family confirming again without changes would
      // match before sending. So the confirmation time must also differ from the one known when
      // the button was pressed.
      isMade: (now) => now?.tsReconfirmacao !== saved?.tsReconfirmacao && holds(now, people),
    });
    if (outcome.step !== 'made') {
      return tellUndone(outcome, 'Não foi possível fazer a confirmação, tente novamente mais tarde.');
    }
    // Awaited before moving on, so that the next step can show the new confirmation time rather
    // than the old one.
    await refreshDental();
    go('mine');
    toast('Confirmação feita corretamente');
  };
  // Takes the credential and returns the press handler. Only the credential travels to the units
  // screen; the choice comes back through the draft.
  const changeUnits = (credential: number) => () => navigation.navigate('odontologyUnits', { credential });
  return (
    <WizardStep
      title="Confirmação de interesse"
      next={button('confirmar') || 'Confirmar interesse'}
      onNext={confirm}
    >
      <RichText>{text('descricao')}</RichText>
      <Rows>
        {people.map((person) => (
          <PatientCell key={person.credencial} patient={person} lack={lackOf(person)}>
            <TolvText style={theme.text.strong}>{text('label-periodos')}</TolvText>
            <View>
              {periods.map(([code, label]) => (
                <CheckBox
                  key={code}
                  label={label}
                  checked={person.periodos.includes(code)}
                  onChange={() =>
                    changePerson(person.credencial, { periodos: toggled(person.periodos, code) })
                  }
                />
              ))}
            </View>
            <TolvText style={theme.text.strong}>{text('label-unidades-curta')}</TolvText>
            <TolvText>{unitsInWords(person)}</TolvText>
            <TolvTextButton text="Editar unidade(s)" onPress={changeUnits(person.credencial)} />
          </PatientCell>
        ))}
      </Rows>
    </WizardStep>
  );
}
