import { StackActions, useIsFocused } from '@react-navigation/native';
import { useStore } from 'zustand';
import { TextDialog } from '#/components/TextDialog';
import { TimeBar } from '#/components/TimeBar';
import { useHoldLinks } from '#/contexts/pendingLink';
import { useSecondsUntil } from '#/contexts/sessionClock';
import { useAskToStay } from '#/platform/askToStay';
import { settleMeal } from '#/screens/Meals/bookMeal';
import { mealClock, useMeal } from '#/screens/Meals/meal';
import { mealStack } from '#/screens/Meals/mealStack';
import { giveBack } from '#/screens/Meals/queue';
import { turnIsOver } from '#/services/diningHall';
import { dateUtils } from '#/utils/dateUtils';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const file = 'schedulesMessages';
/** When the time is up: first looks whether the meal was booked after all. */
const settleAtEnd = () => settleMeal(true);

const timeTexts = {
  file,
  bar: 'TELA_TABERNIL_TEMPO_AGENDAMENTO',
  moreTime: 'TELA_TABERNIL_TEMPO_AGENDAMENTO_ADICIONAR_TEMPO',
  over: 'TELA_TABERNIL_TEMPO_AGENDAMENTO_ESGOTADO',
} as const;

/** What is filled into the queue's texts. */
export function usePlaceValues() {
  const unit = useMeal((meal) => meal.unit!);
  const { data, position, heardAt } = useStore(useMeal((meal) => meal.place!).store);
  return {
    $NOME_UNIDADE: data?.nomeUnidade || unit.nome,
    $NOME_ATIVIDADE: 'TABERNIL',
    $POSICAO_FILA: position ? String(position) : '',
    $DATA_AGENDAMENTO: dateUtils.getDateStringFormatted(data?.data, 'dd/MM/yyyy'),
    $DATA_ULTIMA_ATUALIZACAO: dateUtils.getDate(heardAt, 'HH:mm:ss'),
  };
}

/**
 * For every screen on which somebody holds a place in the queue: shows how much time is left, and asks before the place
 * is given up. `screensAbove`: how many screens to close to get back to the units.
 */
export function Turn({ screensAbove = 1 }: { screensAbove?: number }) {
  const navigation = mealStack.useNavigation();
  const question = useMeal((meal) => meal.question);
  useHoldLinks();
  useAskToStay();
  const values = usePlaceValues();
  const inFront = useIsFocused();
  const giveUp = () => {
    const { leadsToBookings } = useMeal.getState();
    giveBack();
    if (leadsToBookings) showOnly(routesName.ordersNavigator);
    else navigation.dispatch(StackActions.pop(screensAbove));
  };
  // The server may end the turn before the clock does.
  const isOver = !!question && turnIsOver.includes(question);
  const asks = !!question && inFront;
  return (
    <>
      {!isOver && (
        <TimeBar clock={mealClock} texts={timeTexts} values={values} atEnd={settleAtEnd} onOver={giveUp} />
      )}
      {asks && isOver && (
        <TextDialog
          cod={question}
          file={file}
          values={values}
          onDismiss={giveUp}
          buttons={[{ id: 'okEntendi', title: 'Ok, entendi', onPress: giveUp }]}
        />
      )}
      {asks && !isOver && <Question cod={question} values={values} onLeave={giveUp} />}
    </>
  );
}

type QuestionProps = { cod: string; values: ReturnType<typeof usePlaceValues>; onLeave: () => void };

/** Asks whether to give the place up. Closes by itself when the time is up. */
function Question({ cod, values, onLeave }: QuestionProps) {
  const deadline = useStore(mealClock.store);
  const seconds = useSecondsUntil(deadline?.endsAt);
  const stay = () => useMeal.setState({ question: undefined, leadsToBookings: undefined });
  if (deadline && !seconds) return null;
  return (
    <TextDialog
      cod={cod}
      file={file}
      values={values}
      onDismiss={stay}
      buttons={[
        { id: 'sairFila', title: 'Sair da fila', onPress: onLeave },
        { id: 'continuarFila', title: 'Continuar na fila', onPress: stay },
      ]}
    />
  );
}
