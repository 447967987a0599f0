import { Platform } from 'react-native';

// An Android emulator reaches the machine that it runs on under 10.0.2.2.
export const defaultGatewayUrl = () => `http://${Platform.OS === 'android' ? '10.0.2.2' : 'localhost'}:4600`;
