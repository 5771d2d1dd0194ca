import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { Intro } from '#/components/Intro';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { useEnter } from '#/screens/Courses/enrolment/useEnter';
import { onlineSubscriptionsService } from '#/services/onlineSubscriptions';
import { useAnswer } from '#/services/query';
import { dateUtils } from '#/utils/dateUtils';
import { masks } from '#/utils/mask';

const LEAST_AGE = 3;

/** "05/03/2015" as "2015-03-05"; nothing for a day that there never was. */
function dayOf(text: string) {
  const day = text.split('/').reverse().join('-');
  return /^\d{4}-\d\d-\d\d$/.test(day) && dateUtils.getDate(day, 'dd/MM/yyyy') === text ? day : undefined;
}

function problemWith(text: string) {
  if (!text.trim()) return 'É necessário preencher a data de nascimento.';
  const isOldEnough = (dateUtils.calculateAge(dayOf(text)) ?? 0) >= LEAST_AGE;
  return isOldEnough ? undefined : 'Preencha sua data de nascimento corretamente, por favor.';
}

/** Nobody knows yet how old a visitor is. No place in the queue is held before that. */
export default function BirthDate() {
  const { activity } = coursesStack.useParams('queue');
  const enter = useEnter();
  const { data: details } = useAnswer(onlineSubscriptionsService.getCourseDetails, {
    path: { turmaId: activity.turmaId },
  });
  const form = useForm({ birthday: '' }, { birthday: problemWith });
  const goOn = () => details && form.check() && enter(activity, details, dayOf(form.values.birthday));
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
