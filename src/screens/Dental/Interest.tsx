import { View } from 'react-native';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { Rows } from '#/components/Rows';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { toast } from '#/platform/toast';
import { holds, interestBody } from '#/screens/Dental/bodies';
import { type Dental, refreshDental, useDental } from '#/screens/Dental/dental';
import { dentalStack } from '#/screens/Dental/dentalStack';
import { PatientCell } from '#/screens/Dental/PatientCell';
import { toggled } from '#/screens/Dental/PeriodForm';
import { notAllowed, settle, tellUndone } from '#/screens/Dental/settle';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { changePerson, go, useWizard } from '#/screens/Dental/wizard';
import { unitsInWords } from '#/screens/Dental/words';
import { dentalService } from '#/services/dental';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

const periods = [
  ['M', 'Manhã (7h às 12h)'],
  ['T', 'Tarde (12h às 17h)'],
  ['N', 'Noite (17h às 21h)'],
] as const;

/** The family still wants to be treated; when and where may have changed. */
export default function Interest({ saved }: Dental) {
  const query = useDental();
  const navigation = dentalStack.useNavigation();
  const { people } = useWizard(({ draft }) => draft);
  const { text, button } = useScreenText('RECONFIRMA_ODONTO_EDICAO_PERIODO_UNIDADE', 'odontoReconfirmation');

  const confirm = async () => {
    if (people.some(({ periodos }) => !periodos.length)) return toast('Escolha o período.');
    if (people.some(({ unidades }) => !unidades.length)) return toast('Escolha a unidade.');
    const { isDone, answer } = await settle(query, {
      send: () => dentalService.reconfirm({ body: interestBody(saved!, people) }),
      isMade: (now) => now.saved?.tsReconfirmacao !== saved?.tsReconfirmacao && holds(now.saved, people),
    });
    if (!isDone) {
      const text = 'Não foi possível fazer a confirmação, tente novamente mais tarde.';
      await tellUndone(answer, { text, notAllowed });
      return;
    }
    await refreshDental();
    go('mine');
    toast('Confirmação feita corretamente');
  };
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
          <PatientCell key={person.credencial} patient={person}>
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
