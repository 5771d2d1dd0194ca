/*
 * Draws the white panel with the credential's number, its bar code and the line about its
 * validity. The bar code lies behind in a layer of its own, so that children such as the expiry
 * stripe can cover it. The words before the date come from a remote file, with a fixed text as
 * fallback.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Barcode } from '#/components/Barcode';
import { TolvText } from '#/components/tolvText';
import type { Person } from '#/database/person';
import { useRemoteFile } from '#/store/useRemoteFile';
import { dateUtils } from '#/utils/dateUtils';
import { MAX_WIDTH } from '#/utils/metrics';
import { theme } from '#/utils/theme';

/** Number, bar code and validity. `children` lie over the bar code. */
export function CredentialCode({ user, children }: { user: Person; children?: ReactNode }) {
  const validity = useValidityLabel(user.abrangencia);
  // Dividing by the font scale tells how much text fits: a width of 360 at scale 1.2 counts as
  // 300, which is below 350, so the smaller style is used.
  const screen = useWindowDimensions();
  // Takes off the side padding that `CredentialCard` puts around its content, once for each side.
  const width = Math.min(screen.width, MAX_WIDTH) - 2 * theme.space.m;
  // On a small phone the words must fit into one line.
  const isNarrow = screen.width / screen.fontScale < 350;
  // A missing part becomes the word 'undefined' or 'null' in this string. The test for digits
  // below then fails and no bar code is drawn.
  const bars = `${user.credencial}${user.digitoDoCodigoDeBarras}`;
  // The filter on the number keeps a final digit of 0, which is falsy: 123 and 0 give '123-0',
  // while 123 without a digit gives '123'.
  return (
    <View style={styles.panel}>
      <TolvText style={styles.number}>
        {[user.credencial, user.digitoDaExibicao].filter((part) => part || part === 0).join('-')}
      </TolvText>
      <View style={styles.bars}>
        {/^\d+$/.test(bars) && (
          <View style={[StyleSheet.absoluteFill, styles.behind]}>
            <Barcode value={bars} width={width} height={BARS} />
          </View>
        )}
        {children}
      </View>
      <TolvText style={[styles.validity, isNarrow && theme.text.strong]}>
        {`${validity} ${dateUtils.getDateFormatted(user.dataDeValidade)}`}
      </TolvText>
    </View>
  );
}

const CONSTANT = 'CONSTANTE_CREDENCIAL_ABRANGENCIA_VALIDADE';

/** The words before the date. They say where the credential is valid. */
function useValidityLabel(coverage: string | undefined): string {
  const record = useRemoteFile('general')?.find((text) => text[CONSTANT]);
  const labels = record?.[CONSTANT] as { codigo: string; descricao?: string }[] | undefined;
  // The fallback serves while the file is not there, when no label has this code, and when the
  // label has no `descricao`.
  return labels?.find((label) => label.codigo === coverage)?.descricao ?? 'Validade nacional:';
}

/**
 * Used for the bars and for the least height of their container. The bars are positioned
 * absolutely and take up no room, so without that height the panel would collapse around them.
 */
const BARS = 80;

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'stretch',
    gap: theme.gap,
    paddingVertical: theme.gap,
    borderRadius: theme.radius.card,
    backgroundColor: theme.colors.white,
  },
  number: { ...theme.text.number, letterSpacing: 3, textAlign: 'center' },
  bars: { minHeight: BARS, justifyContent: 'center' },
  behind: { justifyContent: 'center' },
  validity: { ...theme.text.name, textAlign: 'center', paddingHorizontal: theme.space.s },
});
