/*
 * Shows the server's questions one at a time, keeps the answers by question id, and sends them all
 * together after the last one. Right answers lead to the form for new contacts. Wrong ones fetch
 * the questions again and start from the first, until the server says that the tries are used up;
 * then the help screen takes this one's place. Both ways out replace the screen, so going back
 * does not return to the questions.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { RadioGroup } from '#/components/form/RadioGroup';
import { Notice } from '#/components/Notice';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { authenticationService } from '#/services/authentication';
import { useAnswer } from '#/services/query';
import { explain } from '#/store/explain';
import { useScreenText } from '#/store/texts';
import { tapAnswered } from '#/utils/doubleTap';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

/** Questions that prove who somebody is. Asked when no code can reach the contacts on record. */
export default function SecurityQuestions() {
  const navigation = useNavigation();
  const { userData } = useParams(routesName.identityVerificationDynamicForm);
  const { title, text, button } = useScreenText('TELA_FORMULARIO_PERGUNTAS_ALTERACAO_DOS_CONTATOS');
  // With `gcTime: 0` the questions do not stay in the cache after the screen is gone, so opening
  // it again does not start from an old set.
  const questions = useAnswer(
    authenticationService.recoverAccessListingQuestions,
    { query: { credencial: userData.credencial } },
    { gcTime: 0 },
  );
  const [position, setPosition] = useState(0);
  /** The chosen option of each question. */
  const [chosen, setChosen] = useState<Record<number, number | undefined>>({});
  // Set by a press on the button without an answer. Until then a question that is still open shows
  // no error.
  const [asked, setAsked] = useState(false);

  const list = questions.data ?? [];
  const question = list[position];
  // With three questions this is true at position 2. With an empty list it compares 0 with -1 and
  // is false, but then there is no question and so no button either.
  const last = position === list.length - 1;
  const isMissing = !!question && chosen[question.id] === undefined;

  const replaceBy = (name: 'changeDataUser' | 'myContactsChanged') =>
    navigation.dispatch(StackActions.replace(name, { userData }));

  const conclude = async () => {
    // Copied before sorting, because `sort` works in place and would reorder the query's own list,
    // and with it the questions on the screen. The answers go out by ascending id, whatever order
    // they were shown in.
    const perguntasRespostas = [...list]
      .sort((a, b) => a.id - b.id)
      .map(({ id, detalhamento, opcaoResposta }) => ({
        idPergunta: id,
        idResposta: chosen[id],
        pergunta: detalhamento,
        resposta: String(opcaoResposta.find((option) => option.id === chosen[id])?.opcaoResposta),
      }));
    const answer = await authenticationService.validateAnswers({
      body: { credencial: userData.credencial, perguntasRespostas },
    });
    if (answer.kind === 'accepted') return replaceBy(routesName.changeDataUser);
    // Only this refusal allows another try. A different failure is kept as it is and fetches
    // nothing.
    const isWrong = answer.kind === 'refused' && answer.cod === 'COD_RESPOSTAS_INCORRETAS';
    // If a try is left, the server gives the questions again.
    const refusal = isWrong ? (await questions.refetch()).error : answer;
    // The end of the tries can be reported in two places: in the answer to the check itself, or in
    // the refusal to give the questions again after a wrong answer. `refusal` holds whichever
    // applies.
    if (refusal?.kind === 'refused' && refusal.cod === 'COD_TENTATIVAS_EXCEDIDAS') {
      await tell(refusal);
      return replaceBy(routesName.myContactsChanged);
    }
    // Other failures leave the chosen answers and the position alone, so the person can press
    // again without starting over.
    if (!isWrong) return tell(answer);

    const content = await explain(answer);
    // The old choices are dropped because they belong to the round that failed, and the fetched
    // list is gone through from its first question.
    setChosen({});
    setPosition(0);
    // Only the help button, reported as `close`, leaves the screen. With another choice the person
    // is already at the first question.
    showDialog({
      ...content,
      actionButtonText: 'Tentar novamente',
      closeButton: 'Pedir ajuda',
    }).then((choice) => choice === 'close' && replaceBy(routesName.myContactsChanged));
  };

  const goOn = () => {
    // Sets and clears the error in one go: a missing answer turns it on, a given one turns it off
    // before the next question appears.
    setAsked(isMissing);
    if (isMissing) return;
    if (last) return conclude();
    setPosition(position + 1);
  };

  return (
    <LoginScreen
      title={title}
      continueButton={question && { title: button(last ? 'concluir' : 'proximo'), onPress: goOn }}
      backButton={{
        title: button('cancelar'),
        onPress: () => navigation.dispatch(StackActions.popTo(routesName.login)),
      }}
    >
      <Answered query={questions}>
        {() =>
          question ? (
            <>
              <TolvText>{`${position + 1} ${text('texto1')} ${list.length} ${text('texto2')}`}</TolvText>
              <TolvText heading live style={theme.text.heading}>
                {question.detalhamento}
              </TolvText>
              <RadioGroup
                label={question.detalhamento}
                options={question.opcaoResposta.map((option) => ({
                  label: String(option.opcaoResposta),
                  value: option.id,
                }))}
                value={chosen[question.id]}
                error={asked && isMissing ? 'Escolha uma resposta para continuar.' : undefined}
                // A second press on an answer takes it back.
                onChange={(id) => {
                  tapAnswered();
                  // If option 7 is chosen, pressing 7 stores `undefined`, which counts as
                  // unanswered again; pressing 8 stores 8.
                  setChosen({ ...chosen, [question.id]: id === chosen[question.id] ? undefined : id });
                }}
              />
            </>
          ) : (
            <Notice text="Não há perguntas para confirmar os seus dados. Procure uma Central de Atendimento do Tolv." />
          )
        }
      </Answered>
    </LoginScreen>
  );
}
