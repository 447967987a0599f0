/*
 * Draws the permission prompts: a welcome, then a question each for location and notifications.
 * The screens neither navigate nor ask the platform themselves; their buttons dispatch actions,
 * and the sagas in permissionWorkflows ask the device, record the answer and open what comes next.
 */
import { useDispatch } from '@velmora/global-store';
import { IllustratedPrompt } from '../components/IllustratedPrompt';
import { Colors, Images } from '../images';
import { useTexts } from '../texts';
import { PermissionActionCreators } from './permissionsState';

export function WelcomeScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  return (
    <IllustratedPrompt
      image={Images.WelcomeIllustration}
      color={Colors.primaryBlue}
      title={t('permissions.welcomeTitle')}
      message={t('permissions.welcomeMessage')}
      action={{
        label: t('permissions.continueButton'),
        testID: 'continueButton',
        // Changes nothing in the permissions slice; it wakes permissionFlow, which opens the first
        // question that is still open.
        onPress: () => dispatch(PermissionActionCreators.permissionsStart()),
      }}
    />
  );
}

export function LocationScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  return (
    <IllustratedPrompt
      image={Images.LocationIllustration}
      color="#F9C221"
      title={t('permissions.locationTitle')}
      message={t('permissions.locationMessage')}
      action={{
        label: t('permissions.enableLocationButton'),
        testID: 'enableButton',
        // Only starts the request. The screen stays up until a settled answer is stored, so an
        // 'unavailable' result leaves the person here with the skip button.
        onPress: () => dispatch(PermissionActionCreators.requestLocation()),
      }}
      skip={{
        label: t('permissions.skipButton'),
        testID: 'skipButton',
        // Writes the answer without asking the platform. 'skipped' counts as settled, so the flow
        // moves on.
        onPress: () => dispatch(PermissionActionCreators.setLocationStatus('skipped')),
      }}
    />
  );
}

export function NotificationsScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  return (
    <IllustratedPrompt
      image={Images.NotificationsIllustration}
      color="#B72882"
      title={t('permissions.notificationsTitle')}
      message={t('permissions.notificationsMessage')}
      action={{
        label: t('permissions.enableNotificationsButton'),
        testID: 'enableButton',
        onPress: () => dispatch(PermissionActionCreators.requestNotifications()),
      }}
      skip={{
        label: t('permissions.skipButton'),
        testID: 'skipButton',
        // If location is settled too, this was the last open answer, and the status watcher then
        // reports the permissions as complete.
        onPress: () => dispatch(PermissionActionCreators.setNotificationStatus('skipped')),
      }}
    />
  );
}
