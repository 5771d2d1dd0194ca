/*
 * Lists the people of a booking on a plate, each with name and description. Somebody whose
 * description is empty or absent appears as `Dependente`. The credential is the key, so it must
 * not occur twice.
 */
import { View } from 'react-native';
import { Plate } from '#/components/Plate';
import { TolvText } from '#/components/tolvText';
import type { Person } from '#/database/person';
import { theme } from '#/utils/theme';

export function BookingPeople({ people }: { people: Person[] }) {
  return (
    <Plate feature="bookings" icon="users">
      <View style={{ gap: theme.space.s }}>
        {people.map(({ credencial, nomeDoCredenciado, descricaoDaCredencial }) => (
          <View key={credencial}>
            <TolvText style={theme.text.strong}>{nomeDoCredenciado}</TolvText>
            <TolvText>{descricaoDaCredencial || 'Dependente'}</TolvText>
          </View>
        ))}
      </View>
    </Plate>
  );
}
