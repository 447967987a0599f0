/*
 * Shows whether data saving is on, with a link to the settings that govern it. The card holds no
 * state of its own: the caller passes the state in, and a press on the link goes through
 * `TextLink` back to `handleDataSettings`. With `dataSaver` true, for example, the text is
 * `dataSaverOn` and the glyph is `cellular-off`.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Black, Gray160, TARNEL_REGULAR, White } from '../constants';
import { DataSaverPicture } from '../images/DataSaverPicture';
import { useTexts } from '../texts';
import { FontIcon } from './FontIcon';
import { TextLink } from './TextLink';

interface DataSaverCardProps {
  /**
   * Left out, it counts as off.
   */
  readonly dataSaver?: boolean;
  readonly handleDataSettings: () => void;
  /**
   * Applied after the card's own style, so it can override the padding or background.
   */
  readonly style?: StyleProp<ViewStyle>;
}

export function DataSaverCard({ dataSaver = false, handleDataSettings, style }: DataSaverCardProps) {
  const t = useTexts();
  return (
    <View style={[styles.card, style]}>
      <View style={styles.column}>
        <Text testID="dataSaver-text" style={styles.state}>
          {t(dataSaver ? 'dataSaverOn' : 'dataSaverOff')}
        </Text>
        {/* The glyph tells about cellular data, its test id about the saver. */}
        <FontIcon
          name={dataSaver ? 'cellular-off' : 'cellular-on'}
          testID={dataSaver ? 'cellular-on' : 'cellular-off'}
          size={24}
          color={Gray160}
        />
        <TextLink testID="data-settings" textStyle={styles.link} onPress={handleDataSettings}>
          {t('data_settings')}
        </TextLink>
      </View>
      <View style={styles.picture}>
        <DataSaverPicture />
      </View>
    </View>
  );
}

/**
 * The card has no bottom padding, so the picture stands on its lower edge, while the column brings
 * its own 16. At the top the column adds 8 to the card's 8.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 8,
    borderRadius: 8,
    backgroundColor: White,
    boxShadow: '0 1px 2px rgba(0, 0, 0, 0.15)',
  },
  column: { flex: 1, alignItems: 'flex-start', gap: 8, paddingTop: 8, paddingBottom: 16 },
  state: { fontFamily: TARNEL_REGULAR, fontSize: 12, color: Gray160 },
  link: { color: Black },
  picture: { alignSelf: 'flex-end' },
});
