import bold from '../../assets/fonts/Tarnel-Bold.ttf';
import regular from '../../assets/fonts/Tarnel-Regular.ttf';

// In the browser a packaged file's handle is its address.
const ADDRESSES = { 'Tarnel-Regular': String(regular), 'Tarnel-Bold': String(bold) };

export const fontAddress = (name: keyof typeof ADDRESSES) => ADDRESSES[name];
