/*
 * Renders the shared components on four sheets in a real browser and checks that each sheet stays
 * readable and usable on narrow screens and with larger letters. A sheet is a plain component with
 * made-up data, mostly showing its parts side by side in different states. The test at the end
 * takes the sheets from one table, shows each at three settings, saves a picture and then looks
 * for access problems, cut words and sideways overflow. Viewport and letter size belong to the
 * whole page, so each case sets them before it renders and puts them back when it is done.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { badges } from '#/assets/badges';
import { icons } from '#/assets/icons';
import { Badge } from '#/components/Badge';
import { Barcode } from '#/components/Barcode';
import { Card } from '#/components/Card';
import { FileAttachedForm } from '#/components/FileAttachedForm';
import { Foot } from '#/components/Foot';
import { CheckBox } from '#/components/form/CheckBox';
import { RadioGroup } from '#/components/form/RadioGroup';
import { SelectPicker } from '#/components/form/SelectPicker';
import { Switch } from '#/components/form/Switch';
import { TextField } from '#/components/form/TextField';
import { Icon, type IconName } from '#/components/Icon';
import { IconButton } from '#/components/IconButton';
import { LabelValues } from '#/components/LabelValues';
import { Leaf } from '#/components/Leaf';
import { ListHead } from '#/components/ListHead';
import { MemberPhoto } from '#/components/MemberPhoto';
import { MessageBar } from '#/components/MessageBar';
import { Notice } from '#/components/Notice';
import { PersonRow } from '#/components/PersonRow';
import { Plate } from '#/components/Plate';
import { QrCode } from '#/components/QrCode';
import { RichText } from '#/components/RichText';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Section } from '#/components/Section';
import { StateStrip } from '#/components/StateStrip';
import { Sum } from '#/components/Sum';
import { Tabs } from '#/components/Tabs';
import { TagList } from '#/components/TagChips';
import { TolvButton } from '#/components/TolvButton';
import { TolvSearchBar } from '#/components/TolvSearchBar';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { WizardPagination } from '#/components/WizardPagination';
import { RealmContext } from '#/contexts/RealmContext';
import type { Person } from '#/database/person';
import { credentialType } from '#/utils/credentialType';
import { type FeatureName, features } from '#/utils/features';
import type { PickedFile } from '#/utils/pickedFile';
import { theme } from '#/utils/theme';
import { show } from '../../test/show';
import { accessProblems, cutWords, largeLetters } from '../../test/usable';

/**
 * The member who is logged in on all sheets; the type of credential is all that is set.
 */
const maria: Person = { tipoDaCredencial: credentialType.fullCredential };
const realm = { mainUserLogged: maria, credentialList: null };

/**
 * The path repeats the name, so files on one sheet should have different names to stay distinct.
 * `isSelected` is off unless asked for, which lets `Fields` show one file of each kind.
 */
const file = (name: string, isSelected = false): PickedFile => ({
  name,
  size: 1,
  mime: 'application/pdf',
  filePath: name,
  base64: '',
  isSelected,
  typeFile: 'FILE',
});

/**
 * For parts that need a handler to be drawn as something to press. What they show stays as their
 * props set it.
 */
const nothing = () => {};
/**
 * Wraps, so a long run of plates or icons goes on below instead of widening the page, which would
 * fail the check of the width.
 */
const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;
/**
 * Shared by both pickers and the radio buttons in `Fields`. The value 'a' is preselected there, so
 * it has to remain among these.
 */
const kinds = [
  { label: 'Titular', value: 'a' },
  { label: 'Dependente', value: 'b' },
];
const tabs = ['Todos', 'Música', 'Tecnologia', 'Artes manuais', 'Crianças'];

/** On the warm ground. */
function Cards() {
  // The cards go from full to bare: one with number, buttons and content, one that can be pressed
  // as a whole, and one with just a state and a title. The sheet brings its own padding and
  // ground, so the test adds none.
  return (
    <View style={styles.ground}>
      <Card
        state={{ state: 'done', text: 'Confirmado' }}
        number="Nº pedido 904"
        title="Tabernil"
        lines={['Jardim das Palmeiras']}
        buttons={[{ text: 'Excluir', onPress: nothing }]}
      >
        <Leaf feature="bookings" date="2026-10-14">
          <TolvText>14/10/2026</TolvText>
          <TolvText style={theme.text.strong}>Qua, 12:30</TolvText>
        </Leaf>
        <Plate feature="bookings" icon="users">
          <TolvText style={theme.text.strong}>MARIA SILVA</TolvText>
          <TolvText>Titular</TolvText>
        </Plate>
      </Card>
      <Card
        onPress={nothing}
        state={{ state: 'open', text: 'Vagas Futuras', plain: true }}
        title="Celular sem mistério"
        lines={['Alto da Colina']}
        badge={<Badge name="freeClassification" label="Livre" />}
        tags={['Presencial', '60+', 'Iniciantes', 'Gratuito']}
      >
        <TolvText>Fotos, mensagens e aplicativos, com calma.</TolvText>
      </Card>
      <Card state={{ state: 'soldOut', text: 'Esgotado' }} title="Dança na Praça" />
      <Rows card>
        <Row text="Veja mais opções" count={2} expanded onPress={nothing} />
        <Row text="HISTÓRICOS" count={2} onPress={nothing} />
        <Row text="SOLICITAÇÕES" onPress={nothing} />
      </Rows>
    </View>
  );
}

/**
 * The head stands outside the padded view and reaches the edges, which is why the test gives this
 * sheet no padding either. The rows for people cover ticked, not ticked, barred, and one with a
 * button of its own.
 */
function Lists() {
  const [tab, setTab] = useState('Todos');
  return (
    <>
      <ListHead choice={{ regions: [], units: [], onPress: nothing }} count={[24, 'atividades disponíveis']}>
        <Tabs
          label="Assuntos"
          options={tabs.map((value) => ({ label: value, value }))}
          value={tab}
          onChange={setTab}
        />
      </ListHead>
      <View style={styles.page}>
        <Rows>
          <PersonRow photo={{}} name="ANA CLARA SILVA" detail="Dependente" checked onPress={nothing} />
          <PersonRow photo={{}} name="JOÃO SILVA" detail="Dependente" checked={false} onPress={nothing} />
          <PersonRow photo={{}} name="PEDRO SILVA" detail="Dependente" barred onPress={nothing} />
          <PersonRow photo={{}} name="MIGUEL DE SOUZA" detail="Dependente" size={80}>
            <TolvTextButton text="Editar" onPress={nothing} />
          </PersonRow>
        </Rows>
        <Rows>
          <Row icon="lock" text="Alterar senha" onPress={nothing} />
          <Row feature="tickets" text="Ingressos" count={12} onPress={nothing} />
        </Rows>
        <Sum label="Total" amount="R$ 52,00" count="2 Ingresso(s)" />
      </View>
    </>
  );
}

/**
 * Shows fields filled, wrong, secret, disabled and not yet chosen. The text fields get no
 * `onChangeText`, so their values stay fixed.
 */
function Fields() {
  // Drives the first check box and the switch together, while the second check box shows the
  // opposite. Both looks are therefore on the page whichever way it stands.
  const [checked, setChecked] = useState(true);
  const [kind, setKind] = useState('a');
  return (
    <>
      <TolvSearchBar placeholder="Unidades" />
      <WizardPagination numberOfSteps={7} currentStep={3} />
      <Section title="Dados pessoais">
        <TextField label="Celular" value="11987654321" mask="(99) 99999-9999" />
        <TextField label="E-mail" value="abc" error="E-mail inválido" />
        <TextField label="Senha" value="segredo" secret />
        <TextField label="CPF" value="123" disabled />
        <SelectPicker label="Escolaridade" options={kinds} value={null} onChange={nothing} />
        <SelectPicker label="Estado civil" options={kinds} value="a" onChange={nothing} error="Obrigatório" />
        <CheckBox
          label="Li e aceito os termos de uso e as políticas de privacidade"
          checked={checked}
          onChange={setChecked}
        />
        <CheckBox label="Quero receber avisos" checked={!checked} onChange={nothing} />
        <RadioGroup label="Tipo" showLabel options={kinds} value={kind} onChange={setKind} inline />
        <Switch label="Receber avisos" checked={checked} onChange={setChecked} />
      </Section>
      <FileAttachedForm
        item={{ cod: 'DOC', titulo: 'Comprovante de residência', tooltip: 'Uma conta de luz.' }}
        value={[file('comprovante_residencia.pdf'), file('conta.pdf', true)]}
        onChange={nothing}
        error="Anexe mais um documento"
      />
      <MessageBar visible icon="circle-alert" text="Escolha ao menos um ingresso." onHide={nothing} />
      <Foot>
        <TolvButton title="Continuar" />
        <TolvButton title="Um texto comprido que precisa de duas linhas" look="secondary" />
        <TolvButton title="Continuar depois" look="plain" />
      </Foot>
      <TolvButton title="Sim" look="yellow" />
      <TolvButton title="Enviar" loading />
      <TolvButton title="Desligado" disabled />
      <TolvTextButton text="Esqueci a senha" onPress={nothing} />
    </>
  );
}

/**
 * Plates, badges and icons are drawn from the keys of their tables, so a new entry is tested
 * without a change here. 'Complemento' has no value on purpose of showing a row with undefined.
 */
function Signs() {
  return (
    <>
      <TolvText heading style={theme.text.title}>
        Peças do aplicativo
      </TolvText>
      <TolvText>{'Texto com <b>negrito</b>, <i>itálico</i> e <u>sublinhado</u>.'}</TolvText>
      <RichText>
        {
          '<p>Uma página com <a href="https://exemplo.com.br">um link</a>:</p><ul><li>um</li><li>dois</li></ul>'
        }
      </RichText>
      <LabelValues
        rows={[
          ['Nome', 'MARIA SILVA'],
          ['Complemento', undefined],
        ]}
      />
      <Line>
        {(Object.keys(features) as FeatureName[]).map((name) => (
          <Plate key={name} feature={name} size={40} />
        ))}
        <Plate feature="credential" size={64} />
        <Leaf feature="tickets" date="2026-10-14" size={112} />
      </Line>
      <StateStrip state="done" text="Confirmado" />
      <StateStrip state="open" text="Pendente" />
      <StateStrip state="off" text="Estornado" />
      <StateStrip state="soldOut" text="Esgotado" />
      <TagList
        tagList={['Presencial', 'Teatro', 'Crianças']}
        selectedTags={['Teatro']}
        onTagPress={nothing}
      />
      <View style={styles.accent}>
        <MemberPhoto member={{}} size={80} ring="white" />
        <MemberPhoto member={{}} size={44} ring="black" />
        <MemberPhoto member={{}} size={44} ring="white" />
        <IconButton icon="shopping-cart" label="Carrinho" badge={3} onPress={nothing} />
      </View>
      <Line>
        <QrCode value="TOLV-1" size={120} />
        <Barcode value="1234563" width={200} />
      </Line>
      <Line>
        {(Object.keys(badges) as (keyof typeof badges)[]).map((name) => (
          <Badge key={name} name={name} />
        ))}
      </Line>
      <Line>
        {(Object.keys(icons) as IconName[]).map((name) => (
          <Icon key={name} name={name} />
        ))}
      </Line>
      <Notice
        feature="bookings"
        text="Nenhum agendamento encontrado"
        action={{ title: 'Tentar novamente', onPress: nothing }}
      />
    </>
  );
}

/**
 * A sheet is tested once it stands here. Its key also becomes part of the test's name and of the
 * picture's file name.
 */
const sheets = { Signs, Cards, Lists, Fields };

// Four sheets with three settings each make twelve cases. `as const` keeps every row a tuple, so
// name, width and letters have types of their own instead of one mixed type.
test.each(
  Object.keys(sheets).flatMap((name) => [
    [name, 390, 1] as const,
    [name, 320, 1] as const,
    [name, 320, 1.3] as const,
  ]),
)('%s can be read and used at %i points, letters times %f', async (name, width, letters) => {
  // Set before rendering, so the first layout already has the tested width.
  await page.viewport(width, 2400);
  // Gives back the function that is called at the end to undo the larger letters.
  const usual = largeLetters(letters);
  const Sheet = sheets[name as keyof typeof sheets];
  // 'Cards' and 'Lists' are compared as words: after renaming either function, this list must
  // follow, or the sheet is padded twice.
  const { container } = await show(
    <RealmContext value={realm}>
      <View role="main" style={!['Cards', 'Lists'].includes(name) && styles.page}>
        <Sheet />
      </View>
    </RealmContext>,
  );
  // Letters of a fallback font have other widths, so a picture or measurement taken earlier could
  // differ from run to run.
  await document.fonts.ready;
  // Taken before the checks, so a case that fails them still leaves its picture, such as
  // gallery-Cards-320-1.3.png.
  await page.screenshot({ path: `../../test-results/gallery-${name}-${width}-${letters}.png` });
  // An empty page would pass the checks below without having shown anything.
  expect(container.textContent).not.toBe('');
  // Compared with an empty list rather than by length, so a failure prints the problems
  // themselves.
  expect(await accessProblems()).toEqual([]);
  expect(cutWords()).toEqual([]);
  // Content that sticks out makes the scroll width larger than the viewport: a row reaching to 340
  // on a page of 320 gives 340 and fails.
  expect(document.documentElement.scrollWidth).toBe(width);
  usual();
  await page.viewport(390, 844);
});

/**
 * `ground` and `page` share gap and padding, so sheets with and without a ground of their own line
 * up. `accent` puts a strong colour behind the white and black rings of the photos.
 */
const styles = StyleSheet.create({
  ground: { gap: theme.space.m, padding: theme.space.m, backgroundColor: theme.colors.ground },
  page: { gap: theme.space.m, padding: theme.space.m },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space.s },
  accent: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.space.m,
    padding: theme.space.m,
    backgroundColor: '#FFC90D',
  },
});
