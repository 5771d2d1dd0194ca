import { Answered } from '#/components/Answered';
import { RichText } from '#/components/RichText';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import type { useTerms } from '#/screens/Login/useTerms';

type Props = {
  title: string;
  terms: ReturnType<typeof useTerms>;
  accept: { title: string; onPress: () => unknown };
  backButton: { title: string; onPress?: () => unknown };
};

/** Terms to read and accept. What did not come can't be accepted. */
export function TermsPage({ title, terms, accept, backButton }: Props) {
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
