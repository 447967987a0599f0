export * from './BottomModal';
export * from './BottomSheet';
