/*
 * Lists the places to search while a countdown holds back the button that reports the item as not
 * found. The elapsed seconds are counted here and taken from the timer length in the store. At
 * zero the progress bar gives way to the confirm button, whose press saves an 'out' result through
 * useSaveResult. A spinner covers the screen while that save is under way.
 */
import { useSelector } from '@velmora/global-store';
import { LinearProgressIndicator } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Illustration } from '../components/pictures';
import { ScaledText } from '../components/ScaledText';
import { SpinnerOverlay } from '../components/SpinnerOverlay';
import { PrimaryBlue, type ScreenProps } from '../constants';
import { ExceptionImages } from '../images';
import { getWarningTimer } from '../state/selectors';
import { useTexts } from '../texts';
import { useSaveResult } from './useSaveResult';
import { FirstWarningPanel } from './warnings';

export function NoItemFoundCheckListScreen({ navigation }: ScreenProps<'NoItemFoundCheckList'>) {
  const t = useTexts();
  const { top } = useSafeAreaInsets();
  const warningTimer = useSelector(getWarningTimer);
  const [passed, setPassed] = useState(0);
  const { isSaving, handleCantFindItem } = useSaveResult(navigation);
  // With a timer of 30 and 12 seconds passed, 18 remain. The lower bound of 0 keeps the rest from
  // going negative if the timer in the store shrinks during the count.
  const remaining = Math.max(0, warningTimer - passed);
  // It also guards the division for the progress bar: when something remains, warningTimer can't
  // be zero.
  const isCounting = remaining > 0;

  // Depending on isCounting rather than on the seconds lets one interval run through the whole
  // countdown. Its callback stays that of an earlier render, so it must add to the current state
  // and not to the captured passed.
  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(() => setPassed(seconds => seconds + 1), 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  return (
    <>
      <ScrollView contentContainerStyle={{ paddingTop: top }}>
        <Illustration image={ExceptionImages.FindOut} factor={0.95} />
        <View style={styles.panel}>
          <FirstWarningPanel
            title={t('firstWarningScreen.content')}
            confirmButton={isCounting ? undefined : handleCantFindItem}
          >
            {isCounting && (
              <>
                <LinearProgressIndicator
                  accessibilityLabel={t('secondWarningScreen.timer')}
                  color={PrimaryBlue}
                  value={(remaining / warningTimer) * 100}
                />
                <ScaledText
                  centered
                >{`${t('secondWarningScreen.timer')} 00:${`0${remaining}`.slice(-2)}`}</ScaledText>
              </>
            )}
          </FirstWarningPanel>
        </View>
      </ScrollView>
      <SpinnerOverlay visible={isSaving} />
    </>
  );
}

const styles = StyleSheet.create({ panel: { padding: 16 } });
