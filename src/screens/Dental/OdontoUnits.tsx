/*
 * Lets the user pick the units for one person and writes the choice into the wizard's draft. The
 * units come from the server for the saved inscription, and a remote file supplies the region each
 * is grouped under. Ticks are kept on this screen until saving, which checks their number, updates
 * the person and goes back. Leaving without saving therefore changes nothing in the draft.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Answered } from '#/components/Answered';
import { CheckBox } from '#/components/form/CheckBox';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { toast } from '#/platform/toast';
import { useDental } from '#/screens/Dental/dental';
import { dentalStack } from '#/screens/Dental/dentalStack';
import { toggled } from '#/screens/Dental/toggled';
import { changePerson } from '#/screens/Dental/wizard';
import { dentalService } from '#/services/dental';
import { useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { useRemoteFile } from '#/store/useRemoteFile';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/** Where one person wants to be treated from now on: from one to three units. */
export default function OdontoUnits() {
  const { credential } = dentalStack.useParams('odontologyUnits');
  const navigation = dentalStack.useNavigation();
  const id = useDental().saved?.numeroInscricao;
  // The units are asked for by inscription number, so the query waits until there is one.
  const units = useAnswer(dentalService.units, { path: { id } }, { enabled: !!id });
  // Until the file is there the list is empty, and every unit falls under "Outras unidades".
  const desks = useRemoteFile('unitsUo')?.unidades ?? [];
  const { text, button } = useScreenText('RECONFIRMA_ODONTO_SELECAO_UNIDADE', 'odontoReconfirmation');
  const [search, setSearch] = useState('');
  // Starts empty, so the saved list is the whole new choice and not an addition to the units the
  // person had.
  const [chosen, setChosen] = useState<number[]>([]);

  // Units and desks are matched by name, ignoring case. A name without a match, or a match without
  // a tipo, goes to the group of other units; any tipo but "INTERIOR E LITORAL" counts as the
  // capital.
  const regionOf = (name: string) => {
    const region = desks.find(({ uo }) => uo.toLowerCase() === name.toLowerCase())?.tipo;
    if (!region) return 'Outras unidades';
    return region === 'INTERIOR E LITORAL' ? text('grupo-interior-litoral') : text('grupo-capital');
  };
  // The limit is checked here and not while ticking: a fourth tick is accepted, but saving then
  // shows a message and stays on the screen.
  const save = () => {
    if (chosen.length > 3) return toast('Escolha no máximo 3 unidades.');
    if (!chosen.length) return toast('Escolha ao menos uma unidade');
    // Turns the codes back into the full units the draft keeps. Each code was ticked from this
    // same query, and the save button exists only while it has data.
    const unidades = chosen.map((code) => units.data!.find(({ cod_uo }) => cod_uo === code)!);
    changePerson(credential, { unidades });
    navigation.goBack();
  };
  return (
    <Screen
      title="Alterar unidades"
      search={{ placeholder: 'Unidades', onChangeText: setSearch }}
      foot={units.data && <TolvButton title={button('salvar') || 'Salvar'} onPress={save} />}
    >
      <TolvText style={theme.text.strong}>{text('descricao')}</TolvText>
      <TolvTextButton text={button('limpar') || 'Limpar'} onPress={() => setChosen([])} />
      <Answered query={units}>
        {(all) => {
          // The search only hides boxes. A unit ticked before typing stays chosen while out of
          // sight and is saved with the rest.
          const found = all.filter(({ uo }) => StringUtils.contains(uo, search.trim()));
          if (!found.length) return <Notice feature="dental" text="Nenhuma unidade encontrada." />;
          // Built from the units found, so no heading stands empty. Three hits in two regions give
          // two sections, sorted by their shown titles.
          const regions = [...new Set(found.map(({ uo }) => regionOf(uo)))].sort();
          return regions.map((region) => (
            <Section key={region} title={region}>
              <View>
                {found
                  .filter(({ uo }) => regionOf(uo) === region)
                  .map(({ cod_uo, uo }) => (
                    <CheckBox
                      key={cod_uo}
                      label={uo}
                      checked={chosen.includes(cod_uo)}
                      onChange={() => setChosen(toggled(chosen, cod_uo))}
                    />
                  ))}
              </View>
            </Section>
          ));
        }}
      </Answered>
    </Screen>
  );
}
