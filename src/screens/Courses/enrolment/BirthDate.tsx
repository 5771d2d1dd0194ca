import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { Intro } from '#/components/Intro';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { useEnter } from '#/screens/Courses/enrolment/useEnter';
import { dateUtils } from '#/utils/dateUtils';
import { masks } from '#/utils/mask';
import { DDMMYYY_Validation } from '#/utils/validations';

const LEAST_AGE = 3;

/** "05/03/2015" as "2015-03-05". */
const asSent = (text: string) => text.split('/').reverse().join('-');

function problemWith(text: string) {
  if (!text.trim()) return 'É necessário preencher a data de nascimento.';
  const isOldEnough = DDMMYYY_Validation(text) && dateUtils.calculateAge(asSent(text))! >= LEAST_AGE;
  return isOldEnough ? undefined : 'Preencha sua data de nascimento corretamente, por favor.';
}

/** Nobody knows yet how old a visitor is. No place in the queue is held before that. */
export default function BirthDate() {
  const { activity, details } = coursesStack.useParams('queue');
  const enter = useEnter();
  const form = useForm({ birthday: '' }, { birthday: problemWith });
  const goOn = () => form.check() && enter(activity, details, asSent(form.values.birthday));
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
