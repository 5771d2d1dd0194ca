// @ts-expect-error: the phone's React Native has no InteractionManager any more
import { FlatList, InteractionManager } from 'react-native';

// A list that was hidden and shows again draws its next entries only when the browser has nothing else to do, which on
// a slow phone may not come while somebody scrolls: the list would end early. With a limit, in milliseconds, it goes on.
InteractionManager.setDeadline(16);

export { FlatList };
