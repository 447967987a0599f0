// Phones carry the fonts in the app itself: see the expo-font plugin in app.json.
export {};
