import {
  getUserType,
  isPreHire,
  StartupActionCreators,
  useDispatch,
  useSelector,
} from '@velmora/global-store';
import { lazyScreen } from '@velmora/shared-navigation';
import { WindowsFirst } from '@velmora/xnr-shared-components/WindowsFirst';
import { type ComponentType, useDeferredValue, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { addMiniAppI18nResources } from '../texts';

/** The announcement replays the sign-in. It comes when the mini apps' workflows listen, and before their screens ask. */
function announced({ startTree }: { startTree: () => ComponentType }) {
  return function AnnouncedTree() {
    const dispatch = useDispatch();
    const [Tree, setTree] = useState<ComponentType>();

    useLayoutEffect(() => {
      const started = startTree();
      addMiniAppI18nResources();
      dispatch(StartupActionCreators.loadMiniApps());
      setTree(() => started);
    }, [dispatch]);

    return Tree ? <Tree /> : null;
  };
}

// The mini apps come with these two trees: never import one statically from here.
const AssociateTree = lazyScreen(async () => announced(await import('./associateTree')));
const PreHireTree = lazyScreen(async () => announced(await import('./preHireTree')));

const treeFor = (userType?: string) => (isPreHire(userType) ? PreHireTree : AssociateTree);

/** Wait for this before opening "main", and no blank screen comes first. */
export const loadUserTree = (userType?: string) => treeFor(userType).load();

export function UserRootNav() {
  const current = useSelector(getUserType);
  // At sign-out the user goes a moment before this route does.
  const previous = useDeferredValue(current);
  const userType = current ?? previous;
  const Tree = userType ? treeFor(userType) : View;
  return (
    <WindowsFirst>
      <Tree key={userType} />
    </WindowsFirst>
  );
}
