/*
 * Shows the terms of a kind of booking and lets the person go on only with the box ticked. Two
 * texts are read together, the terms and the words of the checkbox; until both are there, the
 * screen shows a loading sign or a notice with a retry. Day, time and offer come from the shared
 * choice, which this screen doesn't change.
 */
import { useState } from 'react';
import { dayInWords } from '#/components/DayPicker';
import { CheckBox } from '#/components/form/CheckBox';
import { IconLine } from '#/components/IconLine';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { timeOf } from '#/components/TimesOfDay';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { bookingStack } from '#/screens/Booking/bookingStack';
import { useChoice } from '#/screens/Booking/choice';
import { flowOf } from '#/screens/Booking/kinds';
import type { Answer } from '#/services/call';
import { question, useAnswer } from '#/services/query';
import type { Text } from '#/store/displayForm';
import { getBlobMessage } from '#/store/texts';
import { theme } from '#/utils/theme';
import { unitName } from '#/utils/unitName';

const FAILED = 'Não foi possível carregar os dados do protocolo, por favor, tente novamente mais tarde';

type Term = { text: Text; accept: Text };

/** Fails if one of the texts is missing: nobody can agree to half of them. */
const termOf = question('bookingTerm', async ({ query }): Promise<Answer<Term>> => {
  // Read at the same time, so the wait is that of the slower one.
  const [text, accept] = await Promise.all([
    getBlobMessage(String(query?.text)),
    getBlobMessage(String(query?.accept)),
  ]);
  // A text with the code `ERR` counts as missing. One of the two is enough for a refusal; the 404
  // is made here and comes from no server.
  return [text, accept].some(({ cod }) => cod === 'ERR')
    ? { kind: 'refused', status: 404, data: null }
    : { kind: 'accepted', status: 200, data: { text, accept } };
});

/** The terms, which the person must accept before a class or an exam. */
export default function BookingTerm() {
  const navigation = bookingStack.useNavigation();
  const { kind, offer, day, slot } = useChoice()!;
  const { term, yellow } = flowOf(kind);
  // With a `gcTime` of 0 the answer isn't kept once the screen closes, so the next visit reads the
  // terms anew.
  const read = useAnswer(termOf, { query: term }, { gcTime: 0 });
  const [agreed, setAgreed] = useState(false);
  const [missing, setMissing] = useState(false);

  // A touch of the box takes the complaint away, whether it ticks or unticks.
  const change = (tick: boolean) => {
    setAgreed(tick);
    setMissing(false);
  };
  // The button works without the tick as well, but then it only brings up the complaint.
  const goOn = () => (agreed ? navigation.navigate('confirmBooking') : setMissing(true));
  // A retry sets `isFetching` again, which brings the loading sign back in place of the notice.
  if (!read.data) {
    return (
      <Screen>
        {read.isFetching ? (
          <Loading />
        ) : (
          <Notice
            icon="wifi-off"
            text={FAILED}
            action={{ title: 'Tentar novamente', onPress: () => read.refetch() }}
          />
        )}
      </Screen>
    );
  }
  const { text, accept } = read.data;
  return (
    <Screen
      title={text.title}
      foot={
        <TolvButton
          title={String(text.botao2 ?? text.actionButtonText)}
          look={yellow ? 'yellow' : 'primary'}
          onPress={goOn}
        />
      }
    >
      {!!offer.name && (
        <TolvText heading style={theme.text.title}>
          {offer.name}
        </TolvText>
      )}
      <IconLine icon="map-pin">{unitName(offer.unit)}</IconLine>
      <IconLine icon="calendar-days">{`${dayInWords(day)} - ${timeOf(slot)}`}</IconLine>
      <RichText>{text.conteudo}</RichText>
      <CheckBox
        label={String(accept.conteudo || accept.messageDescription)}
        checked={agreed}
        onChange={change}
        error={missing ? 'É necessário concordar com os termos para prosseguir' : undefined}
      />
    </Screen>
  );
}
