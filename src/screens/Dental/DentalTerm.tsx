import { useRef, useState } from 'react';
import { Answered } from '#/components/Answered';
import { CheckBox } from '#/components/form/CheckBox';
import { RichText } from '#/components/RichText';
import { tell } from '#/components/tell';
import { toast } from '#/platform/toast';
import { askDental } from '#/screens/Dental/askDental';
import { inscriptionBody } from '#/screens/Dental/bodies';
import { type Dental, dental, refreshDental } from '#/screens/Dental/dental';
import { WizardStep } from '#/screens/Dental/WizardStep';
import { go, useWizard } from '#/screens/Dental/wizard';
import { type Answer, mayBeDone } from '#/services/call';
import { type DentalResult, dentalService } from '#/services/dental';
import { useAnswer } from '#/services/query';
import { fetchDentalTerm } from '#/store/terms';
import { useScreenText } from '#/store/texts';

const enrolled = ['INSCRICAO', 'ALTERACAO', 'CANCELAMENTO'].map((what) => `COD_INSCRICAO_ODONTO_${what}_OK`);
const changed = ['COD_INSCRICAO_ODONTO_ALTERACAO_OK'];

const isDone = (answer: Answer<DentalResult>, codes: string[]) =>
  answer.kind === 'accepted' && codes.includes(answer.data.cod ?? '');

/** The term, and with it the sending. */
export default function DentalTerm({ saved, programme }: Dental) {
  const { draft, place } = useWizard();
  const { title, text, button } = useScreenText('INSCRICOES_ODONTO_TERMO_ACEITE', 'odonto');
  const term = useAnswer(fetchDentalTerm);
  const [accepted, setAccepted] = useState(false);
  const [sending, setSending] = useState(false);
  /** An inscription was sent, and nobody said what became of it. */
  const isUncertain = useRef(false);

  /** The number of an inscription that is there, whoever said so. */
  const numberThere = async () => {
    const read = await dental();
    if (read.kind !== 'accepted') return { read };
    isUncertain.current = false;
    return {
      read,
      number: read.data.access.possuiInscricaoAtiva ? read.data.saved?.numeroInscricao : undefined,
    };
  };
  const showNumber = async (number: DentalResult['numeroInscricao']) => {
    useWizard.setState({ number });
    await refreshDental();
    go('enrolled');
  };
  const fail = (answer: Answer) =>
    tell(answer, { fallback: { title: 'Atenção', messageDescription: 'Não foi possível finalizar' } });

  const enrol = async () => {
    if (isUncertain.current) {
      const { read, number } = await numberThere();
      if (number) return showNumber(number);
      if (read.kind !== 'accepted') return fail(read);
    }
    const answer = await dentalService.enrol({ body: inscriptionBody(draft, programme!.codigoPrograma) });
    if (isDone(answer, enrolled)) {
      return showNumber(answer.kind === 'accepted' ? answer.data.numeroInscricao : undefined);
    }
    if (mayBeDone(answer)) {
      isUncertain.current = true;
      const { number } = await numberThere();
      if (number) return showNumber(number);
    }
    return fail(answer);
  };
  const change = async () => {
    const answer = await dentalService.change({
      path: { id: saved?.numeroInscricao },
      body: inscriptionBody(draft, saved!.codigoPrograma, saved),
    });
    if (!isDone(answer, changed)) return fail(answer);
    await refreshDental();
    go('mine');
  };
  const send = async () => {
    if (!term.data) return;
    if (!accepted) return toast('Para continuar é necessário aceitar o termo.');
    if (!(await askDental('INSCRICOES_ODONTO_TERMO_ACEITE_CONFIRMACAO'))) return;
    setSending(true);
    await (place?.flow === 'edition' ? change() : enrol());
    setSending(false);
  };
  return (
    <WizardStep
      title={title}
      busy={sending}
      next={button('continuar') || 'Continuar'}
      onNext={term.data ? send : undefined}
    >
      <RichText>{text('texto')}</RichText>
      <Answered query={term}>
        {(html) => (
          <>
            <RichText>{html}</RichText>
            <CheckBox
              label={text('checkbox') || 'Li e aceito o termo'}
              checked={accepted}
              onChange={setAccepted}
            />
          </>
        )}
      </Answered>
    </WizardStep>
  );
}
