/*
 * Lets the person tick pending fees and takes the chosen ones to `paymentConfirmation`. The
 * screen's state holds only ids; the fees to pay are worked out from these and the latest answer
 * at each render. A press on a row toggles its id, unless the fee is barred: then `tellWhy` opens
 * a dialog instead.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Answered } from '#/components/Answered';
import { CheckRow } from '#/components/CheckRow';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import { toast } from '#/platform/toast';
import { FeesByMember, FeeWords } from '#/screens/Payments/FeesByMember';
import { usePendingFees } from '#/screens/Payments/familyFees';
import { paymentStack } from '#/screens/Payments/paymentStack';
import type { Id, PendingCourse } from '#/services/payments';
import { getBlobGeneral } from '#/store/texts';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/**
 * An `alerta` bars a fee even if it is not overdue.
 */
const isBarred = ({ alerta, situacao }: PendingCourse) => !!alerta || situacao === 'VENCIDO';

async function tellWhy({ alerta, situacao }: PendingCourse) {
  // Fetched first because it serves twice: as the text for an overdue fee, which goes before any
  // `alerta`, and as the fallback for an `alerta`.
  const overdue = await getBlobGeneral('COD_PAGAMENTO_VENCIDO');
  const text = situacao === 'VENCIDO' ? overdue : await getBlobGeneral(alerta, overdue);
  const { title = '', messageDescription = '' } = text;
  await showDialog({ title, messageDescription });
}

/** Here one chooses which of the family's fees to pay. */
export default function NextPayments() {
  const navigation = paymentStack.useNavigation();
  const answer = usePendingFees();
  // Somebody else of the family may have paid meanwhile.
  useReadOnFocus(answer);
  // Ids, not fees, so that ticks still match after a reread brings new objects.
  const [ticked, setTicked] = useState<Id[]>([]);
  // A ticked fee that is gone or barred after a reread drops out here, though its id stays in
  // `ticked`. With 3 and 7 ticked and 7 no longer listed, only 3 is counted and paid. The rows
  // test `chosen.includes(fee)` by identity, so both must come from the same `answer.data`.
  const chosen = (answer.data ?? []).filter((fee) => ticked.includes(fee.id) && !isBarred(fee));
  const toggle = (id: Id) =>
    setTicked((ids) => (ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id]));
  const pay = () =>
    chosen.length
      ? navigation.navigate('paymentConfirmation', { fees: chosen })
      : toast(strings.nextPayments.noSelectionItems);

  // `!!` turns a length of 0 into `false`, so without fees there is no button and no stray 0 in
  // the foot.
  return (
    <Screen
      ground
      title="Próximos vencimentos"
      foot={!!answer.data?.length && <TolvButton title="Pagar" onPress={pay} />}
    >
      <Answered query={answer} empty={<Notice feature="payments" text="Não há mensalidades pendentes." />}>
        {(fees) => (
          <>
            <TolvText live style={styles.count}>{`Selecionados: ${chosen.length}`}</TolvText>
            <FeesByMember fees={fees}>
              {(fee) => (
                <CheckRow
                  checked={chosen.includes(fee)}
                  barred={isBarred(fee)}
                  onPress={() => (isBarred(fee) ? tellWhy(fee) : toggle(fee.id))}
                >
                  <FeeWords fee={fee} />
                </CheckRow>
              )}
            </FeesByMember>
          </>
        )}
      </Answered>
    </Screen>
  );
}

const styles = StyleSheet.create({ count: { ...theme.text.strong, textAlign: 'right' } });
