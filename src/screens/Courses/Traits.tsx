/*
 * Sets the age rating of a class beside its tags. The tags take the width that the rating leaves,
 * so a long list stays in its own column.
 */
import { StyleSheet, View } from 'react-native';
import { AgeRating } from '#/components/AgeRating';
import { type Tag, TagList } from '#/components/TagChips';
import { theme } from '#/utils/theme';

export function Traits({ rating, tags }: { rating: string | undefined; tags: Tag[] | undefined }) {
  return (
    <View style={styles.row}>
      <AgeRating code={rating} />
      <View style={styles.tags}>
        <TagList tagList={tags} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: theme.space.s },
  tags: { flex: 1 },
});
