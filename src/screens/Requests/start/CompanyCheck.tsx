/*
 * Takes a company number, has `checkCompany` decide on it and hands the company to `begin`, which
 * starts the request. The kind and the heading come from the route's parameters, so whoever
 * navigates here has to give both. The form has one field, whose rule runs before anything is
 * asked of the server.
 */
import { TextField } from '#/components/form/TextField';
import { useForm } from '#/components/form/useForm';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useFlow } from '#/screens/Requests/flows';
import { requestStack } from '#/screens/Requests/requestStack';
import { checkCompany } from '#/screens/Requests/start/checkCompany';
import { useBegin } from '#/screens/Requests/start/useBegin';
import { masks } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

const { getNumbers } = StringUtils;

/** Asks for the employer's number, and whether its workers may have a credential. */
export default function CompanyCheck() {
  const flow = useFlow();
  const { kind, title } = requestStack.useParams('checkCompany');
  const { begin, busy } = useBegin();
  const form = useForm(
    { cnpj: '' },
    {
      cnpj: (text) => {
        if (!text) return 'Esse campo é obrigatório';
        // Counts digits and ignores the signs of the mask: "12.345.678/0001-9" has 13 and is
        // refused.
        return getNumbers(text).length === 14 ? undefined : 'O CNPJ não está completo';
      },
    },
  );
  const verify = async () => {
    if (!form.check()) return;
    const company = await checkCompany(flow, { kind, cnpj: getNumbers(form.values.cnpj) });
    // Without a company nothing begins, and the number stays in the form to be corrected.
    if (company) await begin(company);
  };
  return (
    <Screen
      title="Verificação da empresa"
      busy={busy}
      foot={<TolvButton title="Verificar" onPress={verify} />}
    >
      <TolvText heading style={theme.text.heading}>
        {title}
      </TolvText>
      <TolvText>Confira se a sua empresa dá direito ao Tolv:</TolvText>
      <TextField {...form.field('cnpj')} label="Digite o CNPJ da empresa" mask={masks.cnpj} />
    </Screen>
  );
}
