/*
 * Shows a class's times as rich text on a courses plate.
 */
import { Plate } from '#/components/Plate';
import { RichText } from '#/components/RichText';

export const ClassTimes = ({ children }: { children: string | undefined }) => (
  <Plate feature="courses" icon="calendar-days">
    <RichText>{children}</RichText>
  </Plate>
);
