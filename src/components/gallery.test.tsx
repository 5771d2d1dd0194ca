import axe from 'axe-core';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { badges } from '#/assets/badges';
import { icons } from '#/assets/icons';
import { Badge } from '#/components/Badge';
import { Barcode } from '#/components/Barcode';
import { DialogHost } from '#/components/DialogHost';
import { showDialog } from '#/components/dialogs';
import { type Attachment, FileAttachedForm } from '#/components/FileAttachedForm';
import { CheckBox } from '#/components/form/CheckBox';
import { RadioGroup } from '#/components/form/RadioGroup';
import { SelectPicker } from '#/components/form/SelectPicker';
import { TextField } from '#/components/form/TextField';
import { Icon, type IconName } from '#/components/Icon';
import { LabelValues } from '#/components/LabelValues';
import { Notice } from '#/components/Notice';
import { PickerFileDialog } from '#/components/PickerFileDialog';
import { QrCode } from '#/components/QrCode';
import { RichText } from '#/components/RichText';
import { TagList } from '#/components/TagChips';
import { TolvButton } from '#/components/TolvButton';
import { TolvSearchBar } from '#/components/TolvSearchBar';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { WizardPagination } from '#/components/WizardPagination';
import { global } from '#/utils/global';
import type { PickedFile } from '#/utils/pickedFile';
import { theme } from '#/utils/theme';

const picked = vi.hoisted(() => ({ next: null as PickedFile | null }));
vi.mock('#/platform/pickFile', () => ({ pickFile: async () => picked.next }));

const file = (name: string, size: number, mime = 'application/pdf'): PickedFile => ({
  name,
  size,
  mime,
  filePath: name,
  base64: '',
  isSelected: false,
  typeFile: 'FILE',
});

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const show = (content: ReactNode) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      {content}
      <PickerFileDialog />
      <DialogHost />
    </SafeAreaProvider>,
  );

const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;
const kinds = [
  { label: 'Titular', value: 'a' },
  { label: 'Dependente', value: 'b' },
];

function Gallery() {
  const [checked, setChecked] = useState(true);
  const [kind, setKind] = useState('a');
  return (
    <View style={styles.page} role="main">
      <TolvText heading style={theme.text.title}>
        Peças do aplicativo
      </TolvText>
      <TolvText>{'Texto com <b>negrito</b>, <i>itálico</i> e <u>sublinhado</u>.'}</TolvText>
      <RichText>
        {
          '<p>Uma página com <a href="https://exemplo.com.br">um link</a>:</p><ul><li>um</li><li>dois</li></ul>'
        }
      </RichText>
      <TolvButton title="Continuar" />
      <TolvButton title="Um texto comprido que precisa de duas linhas no botão" look="secondary" />
      <TolvButton title="Enviando" loading />
      <TolvButton title="Desligado" disabled />
      <TolvTextButton text="Esqueci a senha" onPress={() => {}} />
      <TolvSearchBar placeholder="Unidades" />
      <TextField label="Celular" value="11987654321" mask="(99) 99999-9999" />
      <TextField label="E-mail" value="abc" error="E-mail inválido" />
      <TextField label="Senha" value="segredo" secret />
      <TextField label="CPF" value="123" disabled />
      <CheckBox
        label="Li e aceito os termos de uso e as políticas de privacidade"
        checked={checked}
        onChange={setChecked}
      />
      <RadioGroup label="Tipo" showLabel options={kinds} value={kind} onChange={setKind} inline />
      <SelectPicker label="Escolaridade" options={kinds} value={null} onChange={() => {}} />
      <TagList tagList={['Música', 'Teatro', 'Crianças']} selectedTags={['Teatro']} onTagPress={() => {}} />
      <WizardPagination numberOfSteps={7} currentStep={3} />
      <LabelValues
        rows={[
          ['Nome', 'MARIA SILVA'],
          ['Complemento', undefined],
        ]}
      />
      <Row>
        <QrCode value="TOLV-1" size={120} />
        <Barcode value="1234563" width={200} />
      </Row>
      <Row>
        {(Object.keys(badges) as (keyof typeof badges)[]).map((name) => (
          <Badge key={name} name={name} />
        ))}
      </Row>
      <Row>
        {(Object.keys(icons) as IconName[]).map((name) => (
          <Icon key={name} name={name} />
        ))}
      </Row>
      <Notice text="Nada por aqui ainda." action={{ title: 'Tentar novamente', onPress: () => {} }} />
    </View>
  );
}

test.each([390, 320])('every piece can be read and used at %i points', async (width) => {
  await page.viewport(width, 3200);
  await show(<Gallery />);
  await expect.element(page.getByText('Peças do aplicativo')).toBeVisible();
  await page.screenshot({ path: `../../test-results/gallery-${width}.png` });
  const { violations } = await axe.run(document.body, { rules: { region: { enabled: false } } });
  expect(violations.map(({ id, nodes }) => [id, nodes[0]?.html])).toEqual([]);
  expect(document.documentElement.scrollWidth).toBe(width);
  await page.viewport(390, 844);
});

function Attachments() {
  const [anexos, setAnexos] = useState<Attachment[]>([]);
  return (
    <FileAttachedForm
      item={{ cod: 'DOC', titulo: 'Comprovante', maximoArquivos: 1, tiposDeUploads: ['arquivo'] }}
      anexos={anexos}
      onChange={setAnexos}
    />
  );
}

test('the space bar ticks a box and makes a choice', async () => {
  await show(<Gallery />);
  const box = page.getByRole('checkbox');
  (box.element() as HTMLElement).focus();
  await userEvent.keyboard(' ');
  await expect.element(box).not.toBeChecked();
  const choice = page.getByRole('radio', { name: 'Dependente' });
  (choice.element() as HTMLElement).focus();
  await userEvent.keyboard(' ');
  await expect.element(choice).toBeChecked();
});

test('attachments keep to their size and their number', async () => {
  await show(<Attachments />);
  const attach = async (next: PickedFile) => {
    picked.next = next;
    await page.getByRole('button', { name: '+ ADICIONAR' }).click();
    await expect.element(page.getByRole('button', { name: 'Galeria' })).not.toBeInTheDocument();
    await page.getByRole('button', { name: 'Documento' }).click();
  };
  await attach(file('grande.pdf', 10_485_760));
  await expect.element(page.getByText('Anexo excede o tamanho máximo permitido (10mb).')).toBeVisible();
  await page.getByRole('button', { name: /entendi/i }).click();
  await attach(file('comprovante_residencia.pdf', 10_485_759));
  await expect.element(page.getByText('comprovante_res...')).toBeVisible();
  await expect.element(page.getByText('Documento', { exact: true })).toBeVisible();
  await expect.element(page.getByRole('button', { name: '+ ADICIONAR' })).not.toBeInTheDocument();
});

test('a link in a dialog closes it and leads to its screen', async () => {
  const navigate = vi.fn();
  global.navigation = { navigate, reset: vi.fn() };
  await show(null);
  showDialog({
    title: 'Atenção',
    messageDescription: 'Veja %REPLACE_AG% agora',
    routes: [{ key: 'AG', route: '/meus-agendamentos', text: 'os seus agendamentos' }],
  });
  const link = page.getByRole('link', { name: 'os seus agendamentos' });
  await expect.element(page.getByText('Veja os seus agendamentos agora')).toBeVisible();
  await userEvent.click(link);
  await expect.element(link).not.toBeInTheDocument();
  expect(navigate.mock.calls).toEqual([['drawerNavigation', { screen: 'mySchedules' }]]);
});

const styles = StyleSheet.create({
  page: { gap: theme.space.m, padding: theme.space.m },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space.s },
});
