/*
 * Shows the position of somebody who waits for a unit and reacts when the waiting ends. `useQueue`
 * turns the place kept in `useMeal` into a step, and the effect acts on it: a release opens the
 * times, a refusal sets the question `BLOCKED`. Questions are only written to `useMeal` here;
 * `Turn`, rendered inside, shows them and gives the place up.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { QueueNotice } from '#/components/QueueNotice';
import { TextDialog } from '#/components/TextDialog';
import { useQueue } from '#/contexts/useQueue';
import { LEAVE, useMeal } from '#/screens/Meals/meal';
import { mealStack } from '#/screens/Meals/mealStack';
import { Turn, usePlaceValues } from '#/screens/Meals/Turn';
import { BLOCKED } from '#/services/diningHall';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';

const file = 'schedulesMessages';

/** They wait for their turn in the unit's queue. */
export default function QueueFoods() {
  const navigation = mealStack.useNavigation();
  // The place must be in `useMeal` before this screen opens, as the assertion checks nothing at
  // run time.
  const place = useMeal((meal) => meal.place!);
  const { step, position } = useQueue(place);
  const { title, text, button } = useScreenText('TELA_TABERNIL_FILA_VIRTUAL_ENTRADA', file);
  const values = usePlaceValues();

  useEffect(() => {
    if (step === 'waiting') return;
    // The wait is over, so the question whether to leave the queue closes.
    useMeal.setState({ question: step === 'refused' ? BLOCKED : undefined });
    // Replacing keeps the number of screens above the units at one, so the default of `Turn` still
    // leads back to them.
    if (step === 'released') navigation.dispatch(StackActions.replace('availableTimes'));
  }, [step, navigation]);

  const ask = () => useMeal.setState({ question: LEAVE });
  const startAgain = () => {
    place.used();
    navigation.goBack();
  };
  return (
    <QueueNotice
      title={title}
      position={position}
      text={fill(text('texto1'), values, true)}
      leave={{ title: button('sairFila') || 'Sair da fila', onPress: ask }}
    >
      <Turn />
      {step === 'lost' && (
        <TextDialog
          cod="COD_TABERNIL_FILA_CONSULTA_ERRO"
          file={file}
          onDismiss={place.tryAgain}
          buttons={[{ id: 'okEntendi', title: 'Ok, entendi', onPress: startAgain }]}
        />
      )}
    </QueueNotice>
  );
}
