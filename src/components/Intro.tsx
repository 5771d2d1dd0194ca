import { RichText } from '#/components/RichText';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

/** What a screen asks for, above everything else on it. */
export const Intro = ({ title, text }: { title: string; text: string }) => (
  <>
    <TolvText heading style={theme.text.heading}>
      {title}
    </TolvText>
    <RichText>{text}</RichText>
  </>
);
