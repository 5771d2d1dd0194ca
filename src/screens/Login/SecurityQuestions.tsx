import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { RadioGroup } from '#/components/form/RadioGroup';
import { Notice } from '#/components/Notice';
import { tell } from '#/components/tell';
import { TolvText } from '#/components/tolvText';
import { useParams } from '#/contexts/useParams';
import { LoginScreen } from '#/screens/Login/LoginScreen';
import { authenticationService, type Identification, type SecurityQuestion } from '#/services/authentication';
import type { Answer } from '#/services/call';
import { question, useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      identityVerificationDynamicForm: { userData: Identification };
    }
  }
}

const securityQuestions = question(
  'securityQuestions',
  async (request): Promise<Answer<SecurityQuestion[]>> => {
    const answer = await authenticationService.recoverAccessListingQuestions(request);
    const isList = answer.kind !== 'accepted' || Array.isArray(answer.data);
    return isList ? answer : { kind: 'noAnswer', reason: 'connection' };
  },
);

/** Proves who somebody is whose registered contacts no longer reach them. */
export default function SecurityQuestions() {
  const navigation = useNavigation();
  const { userData } = useParams(routesName.identityVerificationDynamicForm);
  const { title, text, button } = useScreenText('TELA_FORMULARIO_PERGUNTAS_ALTERACAO_DOS_CONTATOS');
  const questions = useAnswer(
    securityQuestions,
    { query: { credencial: userData.credencial } },
    { gcTime: 0 },
  );
  const [position, setPosition] = useState(0);
  /** The chosen option of each question. */
  const [chosen, setChosen] = useState<Record<number, number | undefined>>({});

  const list = questions.data ?? [];
  const question = list[position];
  const last = position === list.length - 1;

  const conclude = async () => {
    const answer = await authenticationService.validateAnswers({ body: answersOf(userData, list, chosen) });
    if (answer.kind === 'accepted') {
      return navigation.dispatch(StackActions.replace(routesName.changeDataUser, { userData }));
    }
    if (answer.kind === 'refused' && answer.cod === 'COD_RESPOSTAS_INCORRETAS') {
      return navigation.dispatch(StackActions.replace(routesName.myContactsChanged, { userData }));
    }
    tell(answer);
  };

  return (
    <LoginScreen
      title={title}
      continueButton={
        question && {
          title: button(last ? 'concluir' : 'proximo'),
          disabled: chosen[question.id] === undefined,
          onPress: last ? conclude : () => setPosition(position + 1),
        }
      }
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
                // A second press on an answer takes it back.
                onChange={(id) =>
                  setChosen({ ...chosen, [question.id]: id === chosen[question.id] ? undefined : id })
                }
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

const answersOf = (
  userData: Identification,
  questions: SecurityQuestion[],
  chosen: Record<number, number | undefined>,
) => ({
  credencial: Number(userData.credencial),
  perguntasRespostas: [...questions]
    .sort((a, b) => a.id - b.id)
    .map(({ id, detalhamento, opcaoResposta }) => ({
      idPergunta: id,
      idResposta: chosen[id],
      pergunta: detalhamento,
      resposta: String(opcaoResposta.find((option) => option.id === chosen[id])?.opcaoResposta),
    })),
});
