/*
 * Asks for a date of birth and hands it to the queue's entry. The text as typed lives in the form,
 * `problemWith` judges it, and `goOn` turns it into a stored day for `enter`. The button and the
 * keyboard's submit key both run `goOn`, so neither gets past the check.
 */
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { Intro } from '#/components/Intro';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { useEnter } from '#/screens/Courses/enrolment/useEnter';
import { dateUtils, storedDay } from '#/utils/dateUtils';
import { masks } from '#/utils/mask';

const LEAST_AGE = 3;

function problemWith(text: string) {
  if (!text.trim()) return 'É necessário preencher a data de nascimento.';
  // A date for which no age can be worked out counts as age 0 and is refused like one that is too
  // recent: age 2 fails, age 3 passes.
  const isOldEnough = (dateUtils.calculateAge(storedDay(text)) ?? 0) >= LEAST_AGE;
  return isOldEnough ? undefined : 'Preencha sua data de nascimento corretamente, por favor.';
}

/** Asks a visitor's birth date, before the queue is entered: the server wants it with the entry. */
export default function BirthDate() {
  const { activity, details } = coursesStack.useParams('queue');
  const enter = useEnter();
  const form = useForm({ birthday: '' }, { birthday: problemWith });
  // `enter` runs after a passed check, so `storedDay` gets a text that `problemWith` has accepted.
  const goOn = () => form.check() && enter(activity, details, storedDay(form.values.birthday));
  return (
    <Screen title="Faixa etária" foot={<TolvButton title="Continuar" onPress={goOn} />}>
      <Intro
        title="Este curso tem faixa etária definida."
        text="Precisamos da sua data de nascimento para continuar com a inscrição"
      />
      <TextField
        {...form.field('birthday')}
        label="Data de nascimento"
        mask={masks.date}
        autoComplete="birthdate-full"
        onSubmit={goOn}
      />
    </Screen>
  );
}
