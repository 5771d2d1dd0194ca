/*
 * Edits the periods and units of the person named by the wizard's place. Ticks are held in form
 * state apart from the draft, and are compared with it to tell whether anything changed. Units
 * come from the programme or, without one, from the inscription, while periods come from a remote
 * file. Saving filters the ticks by what is offered, checks the numbers, writes to the draft and
 * returns to the summary.
 */
import { StyleSheet, View } from 'react-native';
import { Unanswered } from '#/components/Answered';
import { CheckBox } from '#/components/form/CheckBox';
import { Intro } from '#/components/Intro';
import { Section } from '#/components/Section';
import { TolvText } from '#/components/tolvText';
import { toast } from '#/platform/toast';
import type { Dental } from '#/screens/Dental/dental';
import { toggled } from '#/screens/Dental/toggled';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { changePerson, go, useFormState, useWizard } from '#/screens/Dental/wizard';
import { type DentalProgramme, dentalService, type UnitChoice } from '#/services/dental';
import { useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { useRemoteFile } from '#/store/useRemoteFile';
import { dateUtils } from '#/utils/dateUtils';
import { theme } from '#/utils/theme';

/**
 * The programme's details are optional because units read by the inscription needn't have them;
 * opening hours are shown just where they exist.
 */
type OfferedUnit = UnitChoice & Partial<DentalProgramme['unidades'][number]>;

/** "Seg a Sex, 08:00 as 21:00", and Saturday where there is one. */
function hoursInWords({ funcionamento = [] }: OfferedUnit) {
  const week = funcionamento.find(({ tipo }) => tipo === 'DIA_SEMANA');
  const saturday = funcionamento.find(({ tipo }) => tipo === 'SABADO');
  const name = (day: number | undefined) => dateUtils.getDayOfTheWeekName(day ?? 0);
  // Only the first and last entries of dias are read, so they must be in order. A unit without
  // weekday hours, or without a Saturday opening time, simply loses that line.
  return [
    week &&
      `${name(week.dias[0])} a ${name(week.dias.at(-1))}, ${week.horarioInicial} as ${week.horarioFinal}`,
    saturday?.horarioInicial &&
      `${name(saturday.dias[0])},${saturday.horarioInicial} as ${saturday.horarioFinal}`,
  ]
    .filter(Boolean)
    .join('\n');
}

/**
 * Order doesn't matter: [1, 2] equals [2, 1], so unticking and ticking again leaves no change
 * behind. Comparing lengths first is enough as long as neither list holds duplicates.
 */
const isSame = (some: unknown[], others: unknown[]) =>
  some.length === others.length && some.every((one) => others.includes(one));

/** When and where one person can be treated. Only "Salvar" puts it into the draft. */
export default function PeriodForm({ saved, programme }: Dental) {
  const { draft, place } = useWizard();
  const person = draft.people.find(({ credencial }) => credencial === place?.person);
  const offered = useRemoteFile('odontoConstants')?.periodos ?? [];
  const { title, text, button } = useScreenText(
    'INSCRICOES_ODONTO_ESCOLHER_UNIDADES_HORARIOS_EDICAO',
    'odonto',
  );
  // The family's own programme may be over and no longer listed. Then its units are read by the inscription.
  const own = useAnswer(
    dentalService.units,
    { path: { id: saved?.numeroInscricao } },
    { enabled: !programme },
  );
  // Undefined while the inscription's units are unread. That state shows the query in place of the
  // list and withholds the save handler.
  const places: OfferedUnit[] | undefined = programme?.unidades ?? own.data;
  // What the draft holds now. It is both the starting value of the ticks and the measure for
  // changes.
  const known = {
    periods: person?.periodos ?? [],
    units: person?.unidades.map(({ cod_uo }) => cod_uo) ?? [],
  };
  // The person is part of the key, for example periods/12, so one person's ticks never show up in
  // another's form.
  const [periods, setPeriods] = useFormState(`periods/${place?.person}`, known.periods);
  const [units, setUnits] = useFormState(`units/${place?.person}`, known.units);

  // Handed to the button only once places exists, which the assertion below relies on.
  const save = () => {
    // Starting from the offered list gives its order and drops codes that are no longer offered.
    const periodos = offered.map(({ codigo }) => codigo).filter((one) => periods.includes(one));
    // The same filter for units, keeping just the code and the name for the draft.
    const unidades = places!
      .filter(({ cod_uo }) => units.includes(cod_uo))
      .map(({ cod_uo, uo }) => ({ cod_uo, uo }));
    // Checks the filtered lists, not the raw ticks: a person whose only ticked unit is no longer
    // listed must choose again.
    if (!periodos.length || !unidades.length) return toast('Selecione, ao menos, um período e uma unidade.');
    // Likewise counted after filtering: four ticks of which one is no longer listed make three,
    // and pass.
    if (unidades.length > 3) return toast('Selecione até três unidades.');
    changePerson(person!.credencial, { periodos, unidades });
    go('periods');
  };
  return (
    <WizardStep
      title={person?.name}
      next={button('salvar-inscricao-credenciado') || 'Salvar'}
      onNext={places && save}
      changed={!isSame(periods, known.periods) || !isSame(units, known.units)}
    >
      <Intro title={title} text={text('texto1')} />
      <Section title={text('texto2')}>
        <View>
          {offered.map(({ codigo, descricao }) => (
            <CheckBox
              key={codigo}
              label={descricao}
              checked={periods.includes(codigo)}
              onChange={() => setPeriods(toggled(periods, codigo))}
            />
          ))}
        </View>
      </Section>
      <Section title={text('texto3')}>
        {places ? (
          <View>
            {places.map((unit) => (
              <View key={unit.cod_uo}>
                <CheckBox
                  label={unit.uo}
                  checked={units.includes(unit.cod_uo)}
                  onChange={() => setUnits(toggled(units, unit.cod_uo))}
                />
                {unit.funcionamento && <TolvText style={styles.hours}>{hoursInWords(unit)}</TolvText>}
              </View>
            ))}
          </View>
        ) : (
          <Unanswered query={own} />
        )}
      </Section>
    </WizardStep>
  );
}

const styles = StyleSheet.create({
  // In line with the words beside the box.
  hours: { ...theme.text.small, marginLeft: theme.space.xl + theme.space.s, marginTop: -theme.space.s },
});
