import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import type { Flow } from '#/screens/Requests/flows';
import { followButton } from '#/screens/Requests/start/followButton';
import { credentialRequest } from '#/services/credentialRequest';
import type { Company } from '#/services/requestRecords';
import { fill } from '#/store/displayForm';
import { getBlobSelfAccreditationMessage } from '#/store/texts';
import type { DialogContent } from '#/utils/dialogContent';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const enabled = ['COD_TRABALHADOR_EMPRESA_TOLV', 'COD_TRABALHADOR_EMPRESA_HABILITADA'];
const GO_ON = '/fluxo-credenciamento-renovacao';

const signs: Record<string, Partial<DialogContent>> = {
  SUCESSO: { messageDescriptionIcon: 'circle-check', colorIcon: theme.colors.done },
  ALERTA: { messageDescriptionIcon: 'triangle-alert', colorIcon: theme.colors.open },
};
const refusal: Partial<DialogContent> = { messageDescriptionIcon: 'x', colorIcon: theme.colors.bad };

/** Where the button leads if the text names no route and no address. */
const usual = (cod: string) =>
  /FALE_CONOSCO|EMPRESA_MIS$/.test(cod) ? { url: strings.links.talkToUs } : { rota: '/agendamentos' };

/**
 * Asks whether the workers of a company may have a credential, and tells the answer. Returns the company if the person
 * goes on with it.
 */
export async function checkCompany(
  flow: Flow,
  { kind, cnpj }: { kind?: string; cnpj: string },
): Promise<Company | undefined> {
  const answer = await credentialRequest.verifyCompany({
    query: { renovacao: flow.kind === 'RENOVACAO' },
    body: { tipo: kind, cnpj },
  });
  if (answer.kind !== 'accepted') {
    const messageDescription = 'Desculpe, tente mais tarde.';
    await tell(answer, { fallback: { title: 'Erro', messageDescription } });
    return;
  }
  const { cod = '', empresa } = answer.data;
  const text = await getBlobSelfAccreditationMessage(cod);
  const button = text.botoes?.find(({ padrao }) => padrao) ?? text.botoes?.[0];
  const other = text.botoes?.find(({ padrao }) => padrao === false);
  const values = {
    $NOME_EMPRESA: empresa?.razaoSocial || '–',
    $CNPJ_EMPRESA: StringUtils.cnpjFormat(empresa?.cnpj || cnpj),
  };
  const choice = await showDialog({
    title: text.titulo || 'Verificação',
    messageDescription: fill(text.messageDescription ?? '', values, true),
    iconDirection: 'column',
    ...(signs[String(text.icone)] ?? (enabled.includes(cod) ? signs.SUCESSO : refusal)),
    actionButtonText: button?.texto || 'Continuar',
    closeButton: other?.texto || 'Fechar',
  });
  if (choice !== 'action') return;
  if (enabled.includes(cod) || button?.rota === GO_ON) {
    // The name is set even when it is unknown: otherwise the old company's name would stay in the request.
    return { razaoSocial: empresa?.razaoSocial ?? '', cnpj: empresa?.cnpj || cnpj };
  }
  if (!followButton(button ?? {})) followButton(usual(cod));
}
