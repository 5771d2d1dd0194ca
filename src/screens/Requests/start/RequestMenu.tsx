/*
 * Builds the menu from a remote text and falls back to `Loading` while there is none. Each entry's
 * `estilo` picks its look: 'principal' gives a section of buttons that lead to `checkCompany`,
 * 'secundario' a row that folds open, 'terciario' a plain list, and another value draws nothing.
 * Rows of the last two open a dialog with the item's details, and that dialog's button is handed
 * to `followButton`.
 */
import { useState } from 'react';
import type { HeaderBarProps } from '#/components/HeaderBar';
import { Loading } from '#/components/Loading';
import { RichText } from '#/components/RichText';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import type { Flow } from '#/screens/Requests/flows';
import { requestStack } from '#/screens/Requests/requestStack';
import { followButton } from '#/screens/Requests/start/followButton';
import type { RequestMenu as Menu } from '#/store/builtIn/requestMenu';
import { useRemoteFile } from '#/store/useRemoteFile';
import { theme } from '#/utils/theme';

type Item = Menu[number]['itens'][number];

/**
 * `detalhes` may be absent: title and description are then empty strings, and no button is found
 * to follow.
 */
async function tellDetails({ detalhes }: Item) {
  const button = detalhes?.botoes.find(({ padrao }) => padrao);
  // 'Fechar' is offered only beside a button that leads somewhere. With a text but neither `rota`
  // nor `url`, the action button stands alone.
  const choice = await showDialog({
    title: detalhes?.titulo ?? '',
    messageDescription: detalhes?.corpo.conteudo ?? '',
    actionButtonText: button?.texto,
    closeButton: button?.rota || button?.url ? 'Fechar' : undefined,
  });
  if (choice === 'action' && button) followButton(button);
}

type Props = HeaderBarProps & {
  file: Flow['menu'];
  /**
   * Left out or empty, no heading is drawn.
   */
  heading?: string;
  /** A company can also be checked without saying what one works as. */
  anyKind?: boolean;
};

/** Asks what the person works as, and explains who else may have a credential. */
export function RequestMenu({ file, heading, anyKind, ...header }: Props) {
  const navigation = requestStack.useNavigation();
  const menu = useRemoteFile(file);
  return (
    <Screen {...header}>
      {!!heading && (
        <TolvText heading style={theme.text.heading}>
          {heading}
        </TolvText>
      )}
      {menu ? (
        menu.map(({ estilo, titulo, conteudo, itens = [] }) =>
          estilo === 'principal' ? (
            <Section key={titulo} title={titulo}>
              <RichText>{conteudo}</RichText>
              {itens.map(({ id = '', titulo: name }) => (
                <TolvButton
                  key={id}
                  look="secondary"
                  title={name}
                  onPress={() => navigation.navigate('checkCompany', { kind: id, title: name })}
                />
              ))}
              {anyKind && (
                <TolvTextButton
                  text="verificação de empresa"
                  onPress={() => navigation.navigate('checkCompany', {})}
                />
              )}
            </Section>
          ) : estilo === 'secundario' ? (
            <Fold key={titulo} title={titulo} items={itens} />
          ) : (
            estilo === 'terciario' && <Items key={titulo} items={itens} />
          ),
        )
      ) : (
        <Loading />
      )}
    </Screen>
  );
}

/**
 * `titulo` is the key of a row, so titles within one list must differ.
 */
const Items = ({ items }: { items: Item[] }) => (
  <Rows>
    {items.map((item) => (
      <Row key={item.titulo} text={item.titulo} onPress={() => tellDetails(item)} />
    ))}
  </Rows>
);

/**
 * Each fold keeps its own state and begins closed, so several can be open at once. Its items are
 * mounted only while it is open.
 */
function Fold({ title, items }: { title: string; items: Item[] }) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Row text={title} expanded={open} onPress={() => setOpen(!open)} />
      {open && <Items items={items} />}
    </>
  );
}
