import { getIsImpersonated, useSelector } from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { FontIcon, Header } from '@velmora/ui-components';
import { ColorScale } from '@velmora/xnr-shared-components';
import { useTexts } from '../texts';
import { ImpersonationScreen } from './ImpersonationScreen';

const Stack = createStack<{ Impersonation: undefined }>();

export function ImpersonationStack() {
  const t = useTexts();
  const impersonated = useSelector(getIsImpersonated);
  return (
    <Stack.Navigator>
      <Stack.Screen
        name="Impersonation"
        component={ImpersonationScreen}
        options={{
          title: t('screenTitle'),
          cardStyle: { flex: 1, backgroundColor: ColorScale.white },
          header: props => <Header {...props} isImpersonated={impersonated} indicatorBarTitle={t('mode')} />,
          headerBackAccessibilityLabel: t('close'),
          headerBackImage: () => (
            <FontIcon name="close" size={24} color={ColorScale.white} testID="close-icon" />
          ),
        }}
      />
    </Stack.Navigator>
  );
}
