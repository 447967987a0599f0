/*
 * Redraws the picture at its full size with the strokes on top, and returns a JPEG data address.
 */
import type { Drawing, SaveOptions } from './types';

export async function saveDrawing({ picture, shownWidth, strokes }: Drawing, _options: SaveOptions) {
  const image = Object.assign(new Image(), { src: picture });
  await image.decode();
  const canvas = Object.assign(document.createElement('canvas'), {
    width: image.width,
    height: image.height,
  });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('This browser cannot draw');

  pen.drawImage(image, 0, 0);
  // Strokes are in shown points: 1200 pixels shown 300 wide scale by 4. Scaling earlier would
  // enlarge the picture too.
  pen.scale(image.width / shownWidth, image.width / shownWidth);
  for (const { color, width, path } of strokes) {
    Object.assign(pen, { strokeStyle: color, lineWidth: width, lineCap: 'round', lineJoin: 'round' });
    pen.stroke(new Path2D(path));
  }
  return canvas.toDataURL('image/jpeg', 0.9);
}
