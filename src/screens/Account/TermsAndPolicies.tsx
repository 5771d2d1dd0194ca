/*
 * Fetches the terms of use and shows them as rich text, on a screen that belongs to the drawer. On
 * mounting it also runs the visitor check, whatever becomes of the terms.
 */
import { useEffect } from 'react';
import { Answered } from '#/components/Answered';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { checkVisitor } from '#/contexts/visitorManager';
import { useAnswer } from '#/services/query';
import { termsOfUse } from '#/store/terms';
import { strings } from '#/utils/strings';

export default function TermsAndPolicies() {
  const terms = useAnswer(termsOfUse);
  useEffect(() => {
    checkVisitor();
  }, []);
  return (
    <Screen left="drawer" title={strings.terms.titleTermsAndPolicies}>
      <Answered query={terms}>{(html) => <RichText>{html}</RichText>}</Answered>
    </Screen>
  );
}
