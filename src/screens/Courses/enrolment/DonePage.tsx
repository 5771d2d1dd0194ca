/*
 * Tells how the enrolment ended and offers the ways on from there. `outcomeOf` condenses the
 * participant into one code, which picks both the text and the icon. A payment may still be open
 * at the bank, so `useBankApproval` adds its own text and, where there is one, the payment to
 * reopen. For a bank slip the page uses the address that came with the payment, or else looks the
 * slip up through the subscription.
 */
import { StackActions } from '@react-navigation/native';
import { Foot } from '#/components/Foot';
import { Result } from '#/components/Result';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { openAddress } from '#/platform/openAddress';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { forgetEnrolment } from '#/screens/Courses/enrolment/endEnrolment';
import { useEnrolment, useParticipant } from '#/screens/Courses/enrolment/enrolment';
import { outcomeOf } from '#/screens/Courses/enrolment/outcome';
import { useSlip } from '#/screens/Courses/subscriptions/unpaid';
import { useBankApproval } from '#/screens/Paying/useBankApproval';
import { openSlip } from '#/screens/Payments/slip';
import { onlineSubscriptionsService } from '#/services/onlineSubscriptions';
import { useAnswer } from '#/services/query';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** The page behind the last step: what became of the enrolment. */
export function DonePage() {
  const navigation = coursesStack.useNavigation();
  const { activity } = useEnrolment()!;
  const participant = useParticipant();
  const { made, payment } = participant;
  // Needs a subscription that was made: without `made` this line would throw.
  const { inscricao_id: id, mensagem, nome } = made!;
  const outcome = outcomeOf(participant);
  // `atBank` decides whether the button to the bank's page appears, and it is the payment handed
  // to that page.
  const { text: bankText, payment: atBank } = useBankApproval(payment);
  // The outcome is itself the key of the text. Codes containing AGUARDANDO, PENDENTE, BOLETO or
  // PRE_REQUISITO also get the hourglass below.
  const { title, text } = useScreenText(outcome, 'onlineSubscriptionMessages');

  const address = payment?.boleto?.url;
  // Paid by slip, but the payment brought no address. This is the one case in which the
  // subscription is read again.
  const isMissing = payment?.paymentType === 'BOLETO' && !address;
  const { data } = useAnswer(
    onlineSubscriptionsService.getSubscriptionsById,
    { path: { id } },
    { enabled: isMissing, gcTime: 0 },
  );
  // Until the query has answered, `data` is undefined and `useSlip` is called with undefined. If
  // both exist, the address wins over the slip when the button is pressed.
  const slip = useSlip(data?.[0]);
  /** The catalogue still has its search and filters. */
  const backToClasses = () => {
    // Leave first and forget second: this page reads the enrolment record without a check for
    // null, so it shouldn't be on show when the record goes.
    navigation.dispatch(StackActions.popTo('listActivities'));
    forgetEnrolment();
  };
  // The marks in the text that `fill` replaces.
  const values = { $MENSAGEM_INSCRICAO: mensagem, $NOME_CURSO: nome, $NUMERO_INSCRICAO: id };
  return (
    <Screen title="Confirmação" onBack={backToClasses}>
      <Result
        feature="courses"
        icon={/AGUARDANDO|PENDENTE|BOLETO|PRE_REQUISITO/.test(outcome) ? 'hourglass' : undefined}
        title={title}
      >
        {[bankText, fill(text('texto1'), values, true)]}
      </Result>
      <Foot>
        <TolvButton
          look="secondary"
          title="VER INSCRIÇÃO"
          onPress={() =>
            navigation.reset({
              index: 0,
              routes: [{ name: 'myInscriptionDetail', params: { id, turmaId: activity.turmaId } }],
            })
          }
        />
        {atBank && (
          <TolvButton
            look="secondary"
            title="ABRIR A PÁGINA DO BANCO"
            onPress={() => navigation.navigate('debitPaymentAuth', { payment: atBank })}
          />
        )}
        {(address || slip) && (
          <TolvButton
            look="secondary"
            title="2ª VIA DO BOLETO"
            onPress={() => (address ? openAddress(address) : openSlip(slip!))}
          />
        )}
        <TolvButton
          look="plain"
          title="ESCOLHER OUTRA ATIVIDADE"
          onPress={() => showOnly(routesName.activityInscriptionNavigator)}
        />
      </Foot>
    </Screen>
  );
}
