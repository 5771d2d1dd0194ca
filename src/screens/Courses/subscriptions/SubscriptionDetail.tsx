/*
 * Shows one subscription with its class, its history and the ways to go on with a payment. The
 * route's `id` and `turmaId` feed one question that merges two requests, and its answer goes both
 * to the buttons at the foot and to the body. Whenever the app returns to the foreground, that
 * question and the payment questions are read again. The body is drawn from the merged record
 * alone, with a long description folded at first.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { onForeground } from '#/platform/appState';
import { openAddress } from '#/platform/openAddress';
import { ClassTimes } from '#/screens/Courses/ClassTimes';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { priceOf } from '#/screens/Courses/subscriptions/history';
import { showBankPage } from '#/screens/Courses/subscriptions/showPayments';
import { Timeline } from '#/screens/Courses/subscriptions/Timeline';
import { useDebit, useSlip } from '#/screens/Courses/subscriptions/unpaid';
import { Traits } from '#/screens/Courses/Traits';
import { openSlip } from '#/screens/Payments/slip';
import type { Answer } from '#/services/call';
import {
  type CourseDetails,
  type SubscriptionItem,
  onlineSubscriptionsService as service,
} from '#/services/onlineSubscriptions';
import { paymentService } from '#/services/payments';
import { question, reread, useAnswer } from '#/services/query';
import { plainText } from '#/store/markup';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';
import { unitName } from '#/utils/unitName';

/**
 * The class's fields are optional because its request may fail; those of the subscription are
 * there whenever there are details at all.
 */
type Details = Partial<CourseDetails> & SubscriptionItem;

/** A subscription with the details of its class. It is shown without them if they can't be read. */
const subscriptionDetails = question(
  'subscriptionDetails',
  async ({ path, signal }): Promise<Answer<Details>> => {
    // Both ids come from the route, so neither request has to wait for the other.
    const [found, course] = await Promise.all([
      service.getSubscriptionsById({ path: { id: path?.id }, signal }),
      service.getCourseDetails({ path: { turmaId: path?.turmaId }, signal }),
    ]);
    if (found.kind !== 'accepted') return found;
    const [subscription] = found.data;
    // The service answers with a list. An empty one is turned into a refusal here, so that the
    // screen gets a failure and not details without a subscription.
    if (!subscription) return { kind: 'refused', status: 404, data: {} };
    // The subscription is spread last, so its value wins where both records have a field of the
    // same name. If the course was not accepted, `false` is spread, which adds nothing.
    return { ...found, data: { ...(course.kind === 'accepted' && course.data), ...subscription } };
  },
);

/**
 * The payment questions are read along with the details, so that a payment finished outside the
 * app is seen in all three.
 */
const readDetails = () =>
  reread(subscriptionDetails, paymentService.fetchPaymentDetails, paymentService.fetchPaymentsDone);

export default function SubscriptionDetail() {
  const navigation = useNavigation();
  const { id, turmaId } = coursesStack.useParams('myInscriptionDetail');
  const details = useAnswer(subscriptionDetails, { path: { id, turmaId } });
  // Undefined until there is an answer. `useSlip` and `useDebit` are called with it all the same,
  // because hooks can't be skipped.
  const { data } = details;
  // The person may come back from paying in the bank's app.
  useEffect(() => onForeground(readDetails), []);
  const words = useScreenText('TELA_MINHAS_INSCRICOES_VER_MAIS', 'onlineSubscriptionMessages');
  const slip = useSlip(data);
  const { text: bankText, payment: atBank } = useDebit(data);
  // If the screen was opened with nothing beneath it, there is no screen to go back to, and the
  // orders are shown with the courses instead.
  const leave = () =>
    navigation.canGoBack()
      ? navigation.goBack()
      : showOnly(routesName.ordersNavigator, { showMyCourses: true });
  // `foot` is falsy when there is no agreement, slip or bank payment, so no empty fragment is
  // passed. Each button then checks its own condition again.
  return (
    <Screen
      title={words.title}
      onBack={leave}
      foot={
        (!!data?.termoAdesao || slip || atBank) && (
          <>
            {atBank && <TolvButton title="Abrir a página do banco" onPress={() => showBankPage(atBank)} />}
            {!!data?.termoAdesao && (
              <TolvButton
                look="secondary"
                title={words.button('botao') || words.button('botao1')}
                onPress={() => openAddress(data.termoAdesao!)}
              />
            )}
            {slip && (
              <TolvButton look="secondary" title={words.button('botao2')} onPress={() => openSlip(slip)} />
            )}
          </>
        )
      }
    >
      {!!bankText && <TolvText style={theme.text.strong}>{bankText}</TolvText>}
      <Answered query={details}>{(all) => <Subscription details={all} />}</Answered>
    </Screen>
  );
}

/**
 * Rendered with the merged record, once there is one. The fallbacks use `||`, so an empty title,
 * unit or period gives way to the other field just as a missing one does.
 */
function Subscription({ details }: { details: Details }) {
  const { cursoTitulo, curso, unidadeNome, unidade, turmaPeriodo, turmaDias, turmaClassificacao } = details;
  const price = priceOf(details);
  return (
    <>
      <View>
        <TolvText heading style={theme.text.title}>
          {cursoTitulo || curso}
        </TolvText>
        <TolvText>{unitName(unidadeNome || unidade)}</TolvText>
      </View>
      <ClassTimes>{turmaPeriodo || turmaDias}</ClassTimes>
      {price && <TolvText style={theme.text.strong}>{price}</TolvText>}
      <Traits rating={turmaClassificacao?.classificacao} tags={details.turmaTags} />
      <Description html={details.informativo} />
      <Timeline events={details.historico ?? []} />
    </>
  );
}

/** How many letters show at first. */
const SHORT = 200;

/**
 * Folds a long text. The length is measured on the plain text, so markup doesn't count towards
 * `SHORT`: 200 letters are shown whole, 201 are folded.
 */
function Description({ html }: { html: string | undefined }) {
  const { text } = useScreenText('TELA_MINHAS_INSCRICOES_VER_MAIS', 'onlineSubscriptionMessages');
  const [open, setOpen] = useState(false);
  const words = plainText(html);
  if (words.length <= SHORT) return <RichText>{html}</RichText>;
  // The folded text is plain, since cutting the HTML could split a tag. The pattern drops the last
  // space and what follows it, so that no word is left in halves: a cut ending in "aulas de nata"
  // gives "aulas de...". Without a space, all 200 letters stay.
  return (
    <View style={styles.description}>
      {open ? (
        <RichText>{html}</RichText>
      ) : (
        <TolvText>{`${words.slice(0, SHORT).replace(/\s+\S*$/, '')}...`}</TolvText>
      )}
      <TolvTextButton text={text(open ? 'conteudo2' : 'conteudo1')} onPress={() => setOpen(!open)} />
    </View>
  );
}

const styles = StyleSheet.create({ description: { alignItems: 'flex-start' } });
