export { ScheduleModCard } from './ScheduleModCard';
export { ShiftSwapWidget } from './ShiftSwapWidget';
export { SwapResponseCard } from './SwapResponseCard';
