/*
 * Lists the failed deliveries that the outbox holds in the global store, on a card with one
 * button. The list comes from `getUnsent`, and the button hands the entries shown back through
 * `markUnsentRead`. Nothing is kept in the component, so several notices can be mounted at once
 * and show the same entries.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { getUnsent, markUnsentRead } from '@velmora/global-store/outbox';
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { CoveredContext } from '@velmora/xnr-shared-components/CoveredContext';
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { Body } from '@velmora/xnr-shared-components/typography';
import { useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTexts } from '../texts';

/**
 * Names may begin in lower case, as "your punch" does, but here they open a line: "Your punch: not
 * saved".
 */
const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/**
 * What did not arrive after its sender had gone on, until they have read it. It lies above every screen, and takes
 * neither the focus nor a scan, so that people work on below it.
 */
export function UnsentNotice() {
  const t = useTexts();
  const dispatch = useDispatch();
  const insets = useSafeAreaInsets();
  const isCovered = useContext(CoveredContext);
  // Others are being read where they were sent from.
  const unsent = useSelector(getUnsent).filter(({ message }) => message);
  // This has to follow the hooks above, which must run on every render. Entries are not marked as
  // read while covered, so they appear once the cover is gone.
  if (isCovered || unsent.length === 0) return null;

  return (
    <View style={[styles.place, { bottom: insets.bottom + ABOVE_TABS }]}>
      <View accessibilityLiveRegion="polite" style={styles.card} testID="unsentNotice">
        <ScrollView style={styles.list} contentContainerStyle={styles.content}>
          {unsent.map(({ about, name, message }) => (
            <Body key={`${about} ${name} ${message}`} style={styles.text}>
              {`${capitalised(name)}: ${message}`}
            </Body>
          ))}
        </ScrollView>
        <LinkButton white small style={styles.button} onPress={() => dispatch(markUnsentRead(unsent))}>
          {t('gotIt')}
        </LinkButton>
      </View>
    </View>
  );
}

/**
 * Added to the bottom inset: with an inset of 34 the card starts 106 above the edge.
 */
const ABOVE_TABS = 72;

/**
 * `box-none` lets touches beside the card through to the screen. The place takes 40% of the height
 * at most; beyond that the list shrinks and scrolls, so that the button stays in view.
 */
const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    maxHeight: '40%',
    paddingHorizontal: 16,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  card: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 480,
    borderRadius: 4,
    backgroundColor: ColorScale.gray['160'],
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.4)',
  },
  list: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 8, padding: 16, paddingBottom: 8 },
  text: { color: ColorScale.white, fontSize: 14 },
  button: { alignSelf: 'flex-end', padding: 16, paddingTop: 8 },
});
