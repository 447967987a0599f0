/*
 * Fetches the availability of the associate in view and shows its period, with a link to the
 * details screen. The effect dispatches the load, the outcome lands in the store, and the card
 * reads it back through `getAvailabilityState`, so it keeps no copy of its own. While the feature
 * is off or the associate is incomplete, it neither requests nor draws anything.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { Warning } from '@velmora/wfm-ui/Warning';
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { Body, Headline } from '@velmora/xnr-shared-components/typography';
import { useEffect } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Loading } from '../components/Loading';
import { getAvailabilityState } from '../state/selectors';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors } from '../theme';
import { isComplete, useImpersonation } from '../workflows/associate';
import { useFeatureFlags } from '../workflows/featureFlags';
import { getAvailabilityAsync } from './loadAvailability';
import { Period } from './Period';

/** The availability that holds today, on the Me tab. */
export function AvailabilityCard({ style, ...others }: ViewProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const [associate] = useImpersonation();
  const isShown = useFeatureFlags().availability && isComplete(associate);
  const { current, future, error } = useSelector(getAvailabilityState);

  // Runs again when the associate changes or the card becomes shown, so a switch of person brings
  // a new request.
  useEffect(() => {
    if (isShown) void dispatch(getAvailabilityAsync(associate));
  }, [dispatch, associate, isShown]);

  // The order matters: an error wins even if `current` is still there from before. With neither,
  // `future` tells a finished load from a pending one: an empty list is truthy and gives the "none
  // today" text, while undefined gives the spinner.
  function renderBody() {
    if (error) return <Warning>{t('availabilityCard.availability_could_not_be_retrieved')}</Warning>;
    if (current) return <Period availability={current} texts="availabilityCard" />;
    return future ? <Body style={styles.none}>{t('availabilityCard.none_today')}</Body> : <Loading />;
  }

  // Must stay below the hooks, which React needs to run in the same order on each render.
  if (!isShown) return null;
  const heading = t('availabilityCard.current_availability');
  return (
    <View {...others} style={[styles.card, style]}>
      <View style={styles.top}>
        <Headline role="heading" style={styles.title}>
          {t('availabilityCard.my_availability')}
        </Headline>
        {current && (
          <LinkButton
            small
            hitSlop={12}
            onPress={() =>
              navigate('scheduleScreen', {
                screen: 'scheduleNav.availability',
                params: { current, future, heading },
              })
            }
          >
            {t('availabilityCard.view_details')}
          </LinkButton>
        )}
        {error ? (
          <LinkButton small hitSlop={12} onPress={() => dispatch(getAvailabilityAsync(associate))}>
            {t('availabilityCard.reload')}
          </LinkButton>
        ) : null}
      </View>
      {renderBody()}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...ApplicationStyles.card, gap: 12, padding: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  none: { color: Colors.Gray100 },
});
