import { View } from 'react-native';
import type { AboveKeyboard as Native } from './AboveKeyboard';

/** A browser moves by itself what somebody types in. */
export const AboveKeyboard: typeof Native = ({ under: _, ...view }) => <View {...view} />;
