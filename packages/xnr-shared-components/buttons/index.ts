export * from './buttons';
export { FloatingButton } from './FloatingButton';
