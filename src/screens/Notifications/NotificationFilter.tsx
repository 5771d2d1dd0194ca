/*
 * Lets the person tick subjects in a draft of its own and copies the draft into the shared filter
 * store when the button at the foot is pressed. Each time the screen gets the focus, the draft is
 * taken from the store again. The list screen reads the store, so ticks and clearing have no
 * effect there until they are applied.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { CheckBox } from '#/components/form/CheckBox';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { type Subject, subjects, useNotificationFilter } from '#/screens/Notifications/subjects';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { notificationFilter: words } = strings;

export default function NotificationFilter() {
  const navigation = useNavigation();
  const [ticked, setTicked] = useState<Subject[]>([]);
  // Ticks that were not applied are forgotten.
  useFocusEffect(useCallback(() => setTicked(useNotificationFilter.getState().chosen), []));

  const apply = () => {
    // `applied` has to be set by the time the list gets the focus again: there it stops the
    // reload.
    useNotificationFilter.setState({ chosen: ticked, applied: true });
    navigation.goBack();
  };
  return (
    <Screen left="close" title={words.title} foot={<TolvButton title="Aplicar filtros" onPress={apply} />}>
      <TolvText style={theme.text.heading}>{words.subject}</TolvText>
      {subjects.map(({ id, title }) => (
        <CheckBox
          key={id}
          label={title}
          checked={ticked.includes(id)}
          onChange={(on) => setTicked(on ? [...ticked, id] : ticked.filter((one) => one !== id))}
        />
      ))}
      <TolvTextButton text={words.button} onPress={() => setTicked([])} />
    </Screen>
  );
}
