import { StartupActionCreators, useDispatch } from '@velmora/global-store';
import { createStack } from '@velmora/shared-navigation';
import { useEffect } from 'react';
import { Text } from 'react-native';

const { Navigator, Screen } = createStack<{ home: undefined; payslip: undefined }>();

const Home = () => <Text>Home</Text>;
const Payslip = () => <Text>Payslip</Text>;

export async function loadUserTree() {}

/** Two screens behind route "main", so that tests of the way in need not load every mini app at each launch. */
export function UserRootNav() {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(StartupActionCreators.loadMiniApps());
    dispatch(StartupActionCreators.miniAppNavStackLoaded());
  }, [dispatch]);
  return (
    <Navigator>
      <Screen name="home" component={Home} />
      <Screen name="payslip" component={Payslip} />
    </Navigator>
  );
}
