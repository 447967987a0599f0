/*
 * Invites the person to create a PIN, with no way to skip. The button only dispatches createPin,
 * and what follows is up to the workflow that handles that action.
 */
import { useDispatch } from '@velmora/global-store';
import { IllustratedPrompt } from '../components/IllustratedPrompt';
import { Colors, Images } from '../images';
import { useTexts } from '../texts';
import { PinAccessActionCreators } from './pinActions';

export function CreatePinScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  return (
    <IllustratedPrompt
      image={Images.PinIllustration}
      color={Colors.underlayBlue}
      title={t('pinAccess.createYourPin')}
      message={t('pinAccess.createPinMessage')}
      action={{
        label: t('pinAccess.createPin'),
        testID: 'createPIN',
        onPress: () => dispatch(PinAccessActionCreators.createPin()),
      }}
    />
  );
}
