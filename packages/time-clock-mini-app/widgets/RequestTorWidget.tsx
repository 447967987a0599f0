import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { Subheader2, Touchable } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { LoadFailure } from '../components/LoadFailure';
import { Picture } from '../components/Picture';
import { Status } from '../shared/enums';
import { sendEvent } from '../shared/logging';
import { getTestProps } from '../shared/testProps';
import { LinkedSelectors } from '../state/linked';
import { DlxSelectors } from '../state/remoteConfig';
import { getValidQin } from '../state/selectors';
import { useTexts } from '../texts';
import { colors, metrics, shadowStyles } from '../theme';
import { loadTorJoinFields } from '../timeOff/workflows/loadDocuments';
import { getIsMobileTorEligible } from '../timeOff/workflows/loadEligibility';

function startRequest() {
  sendEvent('create_tor_clicked');
  navigate('newTor');
}

function RenderRequestTorWidget() {
  const t = useTexts();
  const dispatch = useDispatch();
  useEffect(() => void dispatch(loadTorJoinFields()), [dispatch]);
  return (
    <Touchable
      style={styles.card}
      pressedStyle={styles.pressed}
      onPress={startRequest}
      {...getTestProps('torRequest')}
    >
      <Picture name="group" size={metrics.icons.mediumLarge} />
      <Subheader2 style={styles.label}>{t('tor.newTor')}</Subheader2>
      <Picture name="chevronRight" />
    </Touchable>
  );
}

/** The card that starts a request, for those who may make one in the app. */
export function RequestTorWidget() {
  const t = useTexts();
  const dispatch = useDispatch();
  const qin = useSelector(getValidQin);
  const isOn = useSelector(DlxSelectors.getTimeOffRequestCreate);
  const { data, status } = useSelector(LinkedSelectors.getIsMobileTorEligible);
  useEffect(() => {
    if (qin) void dispatch(getIsMobileTorEligible(qin));
  }, [qin, dispatch]);

  if (!isOn) return null;
  if (status === Status.failed)
    return (
      <LoadFailure text={t('tor.eligibilityFailure')} onRetry={() => dispatch(getIsMobileTorEligible(qin))} />
    );
  return data?.qin === qin && data?.['@graph']?.[0]?.isMobileTorEligible ? <RenderRequestTorWidget /> : null;
}

const styles = StyleSheet.create({
  card: {
    ...shadowStyles.cardShadow,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: metrics.margins.large,
    padding: metrics.margins.large,
    borderRadius: metrics.radius.card,
    backgroundColor: colors.white,
  },
  pressed: { backgroundColor: colors.Gray10 },
  label: { flex: 1, color: colors.headerText },
});
