/*
 * Holds two summaries of the draft's people, one for periods and units and one for contacts. Both
 * draw a PatientCell per person with a link to the form for that person, and neither changes the
 * draft. Each defines a lackOf rule that is used twice: to mark the cell, and through check() to
 * keep the family from going on while something is missing.
 */
import { Intro } from '#/components/Intro';
import { Rows } from '#/components/Rows';
import { toast } from '#/platform/toast';
import { warn } from '#/screens/Dental/askDental';
import { PatientCell } from '#/screens/Dental/PatientCell';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { go, useWizard } from '#/screens/Dental/wizard';
import { about, periodsInWords, phonesInWords, unitsInWords } from '#/screens/Dental/words';
import type { Patient } from '#/services/dental';
import { useScreenText } from '#/store/texts';

/** Names everybody for whom something is missing (`lackOf`). If nothing is, it goes on to the next step. */
function check(people: Patient[], lackOf: (person: Patient) => string | undefined, next: () => void) {
  // A lack is a non-empty string, so the rule itself serves as the filter.
  const lacking = people.filter(lackOf);
  // One message per person: with two people lacking something, two toasts appear and the step
  // stays.
  for (const person of lacking) toast(about(person.name, lackOf(person)!));
  if (!lacking.length) next();
}

/** When and where each person can be treated, with the way to change it. */
export function PeriodSummary() {
  const { people } = useWizard(({ draft }) => draft);
  const { title, text, button, record } = useScreenText(
    'INSCRICOES_ODONTO_ESCOLHER_UNIDADES_HORARIOS_HOME',
    'odonto',
  );
  // Both lists are needed; a period without a unit is as incomplete as nothing at all.
  const lackOf = ({ periodos, unidades }: Patient) =>
    periodos.length && unidades.length ? undefined : 'Selecione, ao menos, um período e uma unidade.';
  return (
    <WizardStep
      next={button('inscricao-dados-cadastrais') || 'Continuar'}
      onNext={() => check(people, lackOf, () => go('contacts'))}
      right={[{ icon: 'info', label: 'Saiba mais', onPress: () => warn(text('tela-info'), title, record) }]}
    >
      <Intro title={title} text={text('texto1')} />
      <Rows>
        {people.map((person) => {
          // Stricter than lackOf: somebody with a period but no unit is marked as lacking, yet the
          // link says edit, because there is already something to change.
          const isEmpty = !person.periodos.length && !person.unidades.length;
          const word = isEmpty ? 'SELECIONAR' : button('editar-inscricao-credenciado') || 'Editar';
          return (
            <PatientCell
              key={person.credencial}
              patient={person}
              lack={lackOf(person)}
              links={[{ text: word, onPress: () => go('periodForm', person.credencial) }]}
              rows={[
                [text('texto2'), periodsInWords(person)],
                [text('texto3'), unitsInWords(person)],
              ]}
            />
          );
        })}
      </Rows>
    </WizardStep>
  );
}

/** Phones and e-mail of each person, with the way to change them. */
export function ContactSummary() {
  const { people } = useWizard(({ draft }) => draft);
  const { title, text, button } = useScreenText('INSCRICOES_ODONTO_DADOS_CADASTRAIS', 'odonto');
  // The phone is checked first, so a person without phone and e-mail is asked for the phone alone,
  // and for the e-mail once that is there.
  const lackOf = ({ telefones, email }: Patient) => {
    // An entry with a blank number doesn't count as a phone.
    if (!telefones.some(({ numero }) => numero)) return 'Adicione um telefone.';
    return email ? undefined : 'Adicione um email.';
  };
  // The SMS line hangs on the phones: when there are none the value is empty and PatientCell drops
  // the whole row, so the consent never stands alone.
  return (
    <WizardStep
      next={button('inscricao-formulario-dss') || 'Continuar'}
      onNext={() => check(people, lackOf, () => go('questionnaire'))}
    >
      <Intro title={title} text={text('texto1')} />
      <Rows>
        {people.map((person) => (
          <PatientCell
            key={person.credencial}
            patient={person}
            lack={lackOf(person)}
            links={[
              {
                text: button('editar-contatos-credenciado') || 'Editar',
                // This is contactForm and not contactEdit, although the same component shows both.
                // The credential tells the form whose contacts to open.
                onPress: () => go('contactForm', person.credencial),
              },
            ]}
            rows={[
              [
                text('texto3'),
                phonesInWords(person) &&
                  `${phonesInWords(person)}\n${person.aceitaSms ? 'Aceita receber SMS' : 'Não aceita receber SMS'}`,
              ],
              [text('texto4'), person.email],
            ]}
          />
        ))}
      </Rows>
    </WizardStep>
  );
}
