import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const NONE = { top: 0, bottom: 0 };

/** The screen's unsafe edges; none where no provider measures them. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? NONE;
