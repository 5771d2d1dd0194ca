import { Component, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { colors } from '#/utils/colors';
import { fonts } from '#/utils/fonts';

type Props = { children: ReactNode; retry: () => void };

/**
 * Shown if the rest of the app could not be loaded, as in a browser without a connection. It uses none of the app's
 * components, since they may be what is missing.
 */
export class Unloaded extends Component<Props> {
  state = { failed: false };
  static getDerivedStateFromError() {
    return { failed: true };
  }

  again = () => {
    this.props.retry();
    this.setState({ failed: false });
  };

  render() {
    if (!this.state.failed) return this.props.children;
    return (
      <View style={styles.screen}>
        <Text style={styles.text}>Não conseguimos abrir o aplicativo. Confira a sua conexão.</Text>
        <Pressable role="button" style={styles.button} onPress={this.again}>
          <Text style={[styles.text, styles.label]}>Tentar novamente</Text>
        </Pressable>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', gap: 24, padding: 24, backgroundColor: colors.white },
  text: { fontFamily: fonts.MuliRegular, fontSize: 18, textAlign: 'center' },
  button: { padding: 16, borderRadius: 30, backgroundColor: colors.black },
  label: { fontFamily: fonts.MuliBold, color: colors.white },
});
