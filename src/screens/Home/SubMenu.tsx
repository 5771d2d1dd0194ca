import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '#/components/Icon';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { useParams } from '#/contexts/useParams';
import { checkVisitor } from '#/contexts/visitorManager';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      setup: { titleScreen: string; subMenuList: { label: string; route: string }[] };
    }
  }
}

/** A list of ways to other screens; the drawer opens it for the settings. */
export default function SubMenu() {
  const navigation = useNavigation();
  const { titleScreen, subMenuList = [] } = useParams(routesName.setup);
  useEffect(() => {
    checkVisitor();
  }, []);
  return (
    <Screen left="drawer" title={titleScreen}>
      {subMenuList.map(({ label, route }) => (
        <Pressable
          key={route}
          role="button"
          onPress={() => navigation.navigate(route as never)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <TolvText style={styles.label}>{label}</TolvText>
          <Icon name="chevron-right" />
        </Pressable>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    borderBottomWidth: 1,
    borderColor: theme.colors.border,
  },
  pressed: { backgroundColor: theme.colors.pressed },
  label: { flex: 1 },
});
