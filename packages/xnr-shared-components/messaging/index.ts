export * from './Alert';
export * from './Message';
export * from './Snackbar';
