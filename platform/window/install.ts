// On a phone the app's window is the system's.
export {};
