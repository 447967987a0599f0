export * from './BottomModal';
