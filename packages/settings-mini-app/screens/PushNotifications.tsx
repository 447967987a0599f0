import { useDispatch, useSelector } from '@velmora/global-store';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Note } from '../components/Note';
import { Separator } from '../components/Separator';
import { SwitchRow } from '../components/SwitchRow';
import { WarningMessage } from '../components/WarningMessage';
import { withErrorFallback } from '../components/withErrorFallback';
import { flipIfInverse, getCategorySwitches } from '../state/notifications';
import { getPushOptIn } from '../state/pushOptIn';
import { isKey, useTexts } from '../texts';
import { changeShowNotifications, toggleCategoryNotifications } from '../workflows/notifications';

function Categories() {
  const t = useTexts();
  const dispatch = useDispatch();
  const switches = useSelector(getCategorySwitches);
  // Other packages supply the categories, and may name one that has no texts here.
  const textOr = (key: string, fallback: string) => (isKey(key) ? t(key) : fallback);

  if (switches.length === 0)
    return <Note testID="notification-On-Note">{t('notifications.receivingNotifications')}</Note>;

  return switches.map(({ category, on }, position) => (
    <View key={category.id}>
      {position > 0 && <Separator />}
      <SwitchRow
        title={textOr(`notifications.${category.id}.title`, category.id)}
        value={on}
        busy={category.loading}
        onChange={value => dispatch(toggleCategoryNotifications(category.id, flipIfInverse(category, value)))}
        switchTestID={`${category.id}-notification-switch`}
      />
      <Note>{textOr(`notifications.${category.id}.desc`, '')}</Note>
    </View>
  ));
}

function PushChoice() {
  const t = useTexts();
  const dispatch = useDispatch();
  const { optIn, optInProgress, optInError } = useSelector(getPushOptIn);
  const [changedHere, setChangedHere] = useState(false);

  function change(value: boolean) {
    setChangedHere(true);
    dispatch(changeShowNotifications(value));
  }

  return (
    <ScrollView>
      {changedHere && optInError && !optInProgress && (
        <WarningMessage msg={t('pushNotificationWarning')} testID="push_notification_warn" />
      )}
      <SwitchRow
        title={t(optIn ? 'notifications.pushNotificationsOn' : 'notifications.pushNotificationsOff')}
        value={optIn}
        busy={optInProgress}
        onChange={change}
        testID="push-notification"
        switchTestID="push-notification-switch"
      />
      {optIn ? <Categories /> : <Note>{t('notifications.notReceivingNotifications')}</Note>}
    </ScrollView>
  );
}

export const PushNotifications = withErrorFallback(PushChoice, {
  event: 'push_notifications_settings_menu_crashed',
  log: 'error while loading push notifications screen',
});
