export * from './BottomModal';
export * from './BottomSheet';
export * from './CardTitle';
export * from './CenterModal';
export * from './CoveredContext';
export * from './ModalWindow';
export * from './useSelfClosing';
