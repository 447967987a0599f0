import { createContext } from 'react';

/** True below a screen that must hide everything, such as the PIN prompt. Windows would float above it. */
export const CoveredContext = createContext(false);
