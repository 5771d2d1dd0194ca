/*
 * Puts the screens of `drawerRoutes` into one drawer, with `DrawerContent` as its panel and the
 * home page as its first screen.
 */
import { createDrawerNavigator } from '#/navigation/createDrawerNavigator';
import { DrawerContent } from '#/navigation/DrawerContent';
import { drawerRoutes } from '#/navigation/drawerRoutes';
import { FollowLinks } from '#/navigation/FollowLinks';
import { rowsOf } from '#/navigation/route';
import { screenLayout } from '#/navigation/screenLayout';
import { routesName } from '#/utils/routesName';

/**
 * Made once, outside the component: a navigator created while drawing would be a new type each
 * time, and its screens would lose their state.
 */
const Drawer = createDrawerNavigator();

/** The area of a logged-in person: every screen that the side menu leads to. */
export default function DrawerNavigation() {
  // `FollowLinks` draws nothing; standing here, it acts on links only while this area is mounted.
  return (
    <>
      <FollowLinks />
      <Drawer.Navigator
        initialRouteName={routesName.homePage}
        backBehavior="history"
        screenLayout={screenLayout}
        panel={(drawer) => <DrawerContent drawer={drawer} />}
      >
        {rowsOf(drawerRoutes).map((row) => (
          <Drawer.Screen key={row.name} {...row} />
        ))}
      </Drawer.Navigator>
    </>
  );
}
