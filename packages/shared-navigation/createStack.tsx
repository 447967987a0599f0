import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentProps, ComponentType } from 'react';

type NavigatorProps = ComponentProps<ReturnType<typeof createStackNavigator<ParamListBase>>['Navigator']>;

const returnToOpenRoute: NavigatorProps['UNSTABLE_router'] = original => ({
  getStateForAction(state, action, options) {
    const popping =
      action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action;
    return original.getStateForAction(state, popping, options);
  },
});

/** Our stack navigator: navigating to a route that is open goes back to it instead of opening a second copy. */
export function createStack<Routes extends ParamListBase>() {
  const Stack = createStackNavigator<Routes>();
  const Inner = Stack.Navigator as ComponentType<NavigatorProps>;
  const Navigator = (props: NavigatorProps) => <Inner UNSTABLE_router={returnToOpenRoute} {...props} />;
  return { ...Stack, Navigator: Navigator as typeof Stack.Navigator };
}
