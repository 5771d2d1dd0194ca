import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { IconName } from '#/components/Icon';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { useParams } from '#/contexts/useParams';
import { checkVisitor } from '#/contexts/visitorManager';
import { routesName } from '#/utils/routesName';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      setup: { titleScreen: string; subMenuList: { icon: IconName; label: string; route: string }[] };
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
      <Rows>
        {subMenuList.map(({ icon, label, route }) => (
          <Row key={route} icon={icon} text={label} onPress={() => navigation.navigate(route as never)} />
        ))}
      </Rows>
    </Screen>
  );
}
