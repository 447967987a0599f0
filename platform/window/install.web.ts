// In a wide browser window the app stands in one column (public/index.html). `Dimensions` reads the visual
// viewport, so with this whoever asks for the window's size gets the column's.
const { visualViewport } = window;
if (visualViewport)
  Object.defineProperty(visualViewport, 'width', {
    get: () => document.body.clientWidth / visualViewport.scale,
  });

export {};
