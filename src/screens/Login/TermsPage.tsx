/*
 * Loads the terms and shows them as rich text, with the buttons at the end of the content. The
 * caller decides what accepting does.
 */
import { Answered } from '#/components/Answered';
import { RichText } from '#/components/RichText';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { useAnswer } from '#/services/query';
import { termsOfUse } from '#/store/terms';

type Props = {
  title: string;
  hasCredential: boolean | undefined;
  accept: { title: string; onPress: () => unknown };
  backButton: { title: string; onPress?: () => unknown };
};

/** The terms of use. They can be accepted only once they are there to be read. */
export function TermsPage({ title, hasCredential, accept, backButton }: Props) {
  // `hasCredential` is part of the query. While there is no text, also after a failed load, the
  // accept button stays disabled.
  const terms = useAnswer(termsOfUse, { query: { hasCredential } });
  return (
    <LoginScreen
      title={title}
      buttonsAtEnd
      continueButton={{ ...accept, disabled: !terms.data }}
      backButton={backButton}
    >
      <Answered query={terms}>{(html) => <RichText>{html}</RichText>}</Answered>
    </LoginScreen>
  );
}
