/*
 * Loads the celebrations of the day and shows them as a card on the home tab. `CelebrationCard`
 * owns the request and chooses between spinner, retry message and content, while `Overview` lays
 * out a reply that has already arrived. The retry button, the widget refresh and a change of day
 * all lead back to the same `useAsync` request. The reply also carries the full lists, which are
 * passed on when the associate opens the list screen.
 */
import { useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { useWidgetRefresh, type WidgetRefreshProps } from '@velmora/ui-components/hooks';
import { RetryMessage } from '@velmora/ui-components/retryMessage';
import { useAsync } from '@velmora/ui-components/useAsync';
import { Divider } from '@velmora/xnr-shared-components/Divider';
import { SolidCard } from '@velmora/xnr-shared-components/SolidCard';
import { Spinner } from '@velmora/xnr-shared-components/Spinner';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Body, Headline } from '@velmora/xnr-shared-components/typography';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getToday } from '../greeting/selectors';
import balloons from '../images/balloons.png';
import { logKVTelemetryTouchComponentEvent } from '../reporting';
import { isKey, useTexts } from '../texts';
import { Colors } from '../theme';
import { AssociateNameList } from './AssociateNameList';
import { fetchCelebrationData } from './homeApi';
import type { Celebrations } from './types';

/**
 * The reply uses the names `birthday` and `anniversary` twice: at the top for the full lists, and
 * within `homeCardData` for the short groups of the card. The full ones are renamed here to keep
 * the two apart.
 */
function Overview({
  homeCardData,
  localStoreDate,
  birthday: birthdayData,
  anniversary: anniversaryData,
}: Celebrations) {
  const t = useTexts();
  const { birthday, anniversary, canDrillDown, additionalFooterKey, moreCount } = homeCardData;
  const footer = `anniversaryHomeOverview.additionalFooter.${additionalFooterKey}`;
  // A footer needs a text of its own, and "moreInStore" also needs a count other than zero. With a
  // `moreCount` of 3 its own text is shown; with 0 or none the link falls back to
  // `viewMoreDetails`.
  const hasFooter = isKey(footer) && (moreCount || additionalFooterKey !== 'moreInStore');

  // The list screen gets its data as route parameters from here, so a field it needs must be added
  // to this call as well as to `CelebrationListParams`.
  function openList() {
    logKVTelemetryTouchComponentEvent('anniversary_view_more_btn');
    navigate('AnniversaryListScreen', { localStoreDate, anniversaryData, birthdayData });
  }

  return (
    <>
      {birthday && <AssociateNameList {...birthday} context="birthday" />}
      {birthday && anniversary && <Divider block color={Colors.line} style={styles.divider} />}
      {anniversary && <AssociateNameList {...anniversary} context="anniversary" />}
      {canDrillDown && (
        <Touchable hitSlop={14} style={styles.link} pressedStyle={styles.pressed} onPress={openList}>
          <Body style={styles.linkText}>
            {t(hasFooter ? footer : 'anniversaryHomeOverview.additionalFooter.viewMoreDetails', {
              count: moreCount,
            })}
          </Body>
        </Touchable>
      )}
    </>
  );
}

interface CelebrationCardProps extends WidgetRefreshProps {
  readonly style?: StyleProp<ViewStyle>;
}

export function CelebrationCard({ style, ...refreshProps }: CelebrationCardProps) {
  const t = useTexts();
  // As a dependency of the request below, a new value of `today` makes it run again.
  const today = useSelector(getToday);
  // The home tab may stay open for days, and yesterday's birthdays are not "Today's".
  const { fetching, error, result, reload } = useAsync(fetchCelebrationData, [today]);
  useWidgetRefresh(refreshProps, 'celebration', reload);

  // The spinner is only for a card without a result, so one that is still held stays visible
  // during a reload. An error takes the place of the content even when there is a result.
  return (
    <View testID="anniversaryCard" style={style}>
      <Headline role="heading" style={styles.headline}>
        {t('anniversaryHeaderLabel')}
      </Headline>
      <SolidCard color="white" elevation={1} style={styles.card}>
        {fetching && !result && <Spinner style={styles.spinner} />}
        {error ? (
          <RetryMessage
            style={styles.failure}
            message={t('errorComponent.errorMessage')}
            retryText={t('errorComponent.retry')}
            onRetry={reload}
          />
        ) : (
          result && <Overview {...result} />
        )}
        <Image source={balloons} style={styles.balloons} />
      </SolidCard>
    </View>
  );
}

/**
 * Half the height, 41, lifts the picture so that it straddles the card's upper edge. The width is
 * also the right margin of the failure message, which makes room for the picture there.
 */
const BALLOONS = { width: 64, height: 82 };

const styles = StyleSheet.create({
  headline: { width: '75%', marginBottom: 16 },
  card: { gap: 16, borderRadius: 8 },
  balloons: { ...BALLOONS, position: 'absolute', top: -BALLOONS.height / 2, right: 16 },
  spinner: { alignSelf: 'center' },
  failure: { marginRight: BALLOONS.width },
  divider: { marginVertical: 0 },
  link: { alignSelf: 'flex-start', maxWidth: '80%' },
  linkText: { textDecorationLine: 'underline' },
  pressed: { opacity: 0.5 },
});
