export * from './BottomModal';
export * from './BottomSheet';
export * from './CoveredContext';
export * from './DialogCard';
export * from './ModalWindow';
