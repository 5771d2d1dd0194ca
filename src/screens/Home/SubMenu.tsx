/*
 * Shows a titled list of rows, each of which opens another screen, with title and rows both handed
 * over as parameters of the route.
 */
import { useEffect } from 'react';
import type { IconName } from '#/components/Icon';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { useParams } from '#/contexts/useParams';
import { checkVisitor } from '#/contexts/visitorManager';
import { openScreen } from '#/utils/navigation';
import { type FreeRoute, routesName } from '#/utils/routesName';

/**
 * Merges with the global parameter list of React Navigation, which gives the parameters of `setup`
 * their types.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      setup: { titleScreen: string; subMenuList: { icon: IconName; label: string; route: FreeRoute }[] };
    }
  }
}

/** A menu with other screens. The drawer opens it for the settings. */
export default function SubMenu() {
  // If no list was handed over, the page stays empty instead of failing at `map`.
  const { titleScreen, subMenuList = [] } = useParams(routesName.setup);
  // Runs once for each opening; nothing waits for the result.
  useEffect(() => {
    checkVisitor();
  }, []);
  return (
    <Screen left="drawer" title={titleScreen}>
      <Rows>
        {subMenuList.map(({ icon, label, route }) => (
          <Row key={route} icon={icon} text={label} onPress={() => openScreen(route)} />
        ))}
      </Rows>
    </Screen>
  );
}
