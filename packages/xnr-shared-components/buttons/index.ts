export * from './buttons';
export { default as buttonsTheme } from './theme';
