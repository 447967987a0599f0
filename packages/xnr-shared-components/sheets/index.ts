export * from './BottomModal';
export * from './BottomSheet';
export * from './ModalWindow';
