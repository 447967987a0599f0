// On phones the engine comes with the app.
export {};
