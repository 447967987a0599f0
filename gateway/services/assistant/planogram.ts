/*
 * Draws a category's planogram as a two-page PDF, written by hand without a PDF library.
 * planogramOf turns items into drawing commands through `write` and `box`, and toPdf wraps each
 * list of commands in the objects a reader expects. Positions are in points from the lower left
 * corner, so a larger y is higher on the page.
 */
import { nth } from '../../company';
import { nameOfPlace, titleOf } from './catalogue';
import type { Category } from './categories';

const [WIDTH, HEIGHT] = [612, 792];
const COLOURS = ['0.8 0.89 0.97', '0.78 0.87 0.74', '1 0.91 0.66', '0.98 0.85 0.85'];

/**
 * Backslashes and brackets would end or distort a PDF string, so they are escaped: "Milk (2%)" is
 * written as "Milk \(2%\)".
 */
const write = (words: string, x: number, y: number, size: number, font = 'Regular') =>
  `BT 0.1 g /${font} ${size} Tf ${x} ${y} Td (${words.replace(/[\\()]/g, '\\$&')}) Tj ET`;

const box = (colour: string, x: number, y: number, width: number, height: number) =>
  `${colour} rg 0.45 G ${x} ${y} ${width} ${height} re B`;

/** The smallest PDF there is: pages of drawing commands, two built-in fonts and the table of where each lies. */
function toPdf(pages: readonly (readonly string[])[]) {
  const font = (name: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${name} >>`;
  const resources = `<< /Font << /Regular ${font('Helvetica')} /Bold ${font('Helvetica-Bold')} >> >>`;
  // An object's number is its place in this array plus one. Page n, counted from 0, is object 3 +
  // 2n and its commands are 4 + 2n, so two pages take 3 to 6. Another object put in before them
  // would break these references.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, page) => `${3 + 2 * page} 0 R`).join(' ')}] >>`,
    ...pages.flatMap((commands, page) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Resources ${resources} /Contents ${4 + 2 * page} 0 R >>`,
      `<< /Length ${commands.join('\n').length} >>\nstream\n${commands.join('\n')}\nendstream`,
    ]),
  ];

  let file = '%PDF-1.4\n';
  let table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  // The offset has to be noted before the object is added, since it marks where the object begins.
  objects.forEach((object, index) => {
    table += `${String(file.length).padStart(10, '0')} 00000 n \n`;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
  });
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  // Latin-1 writes one byte for each character, which keeps the offsets and stream lengths,
  // counted in characters, true in bytes.
  return Buffer.from(file + table + trailer, 'latin1');
}

/** A modular's document: its shelves as they are to be set, and the list of its items. */
export function planogramOf({ number, name, aisle, department, items }: Category, id: string) {
  const heading = [
    write(`${number} - ${name}`, 40, 736, 28, 'Bold'),
    write(
      `Dept ${department.number} ${department.name}   |   Aisle ${aisle}   |   Planogram ${id}`,
      40,
      710,
      15,
    ),
  ];
  // Shelves start at y 560 and go down by 150, so the fourth lies at 110 and a fifth would fall
  // below the page. A case pack of 12 is capped at 8 facings, each 66 wide with a gap of 6.
  const shelves = items.flatMap((item, index) => {
    const y = 560 - 150 * index;
    const facings = Math.min(item.casePack, 8);
    const width = Math.floor(532 / facings);
    return [
      ...Array.from({ length: facings }, (_, at) =>
        box(nth(COLOURS, index), 43 + at * width, y + 8, width - 6, 96),
      ),
      box('0.3 0.3 0.3', 40, y, 532, 8),
      write(`${titleOf(item).slice(0, 52)}   $${item.price.toFixed(2)}`, 40, y - 20, 16),
    ];
  });
  const list = items.flatMap((item, index) => [
    write(titleOf(item).slice(0, 60), 40, 650 - 64 * index, 16, 'Bold'),
    write(
      `UPC ${item.upc}   ${nameOfPlace(item.places[0])}, position ${item.places[0].position}   Holds ${item.shelfCapacity}`,
      40,
      630 - 64 * index,
      15,
    ),
  ]);
  return toPdf([
    [...heading, ...shelves],
    [...heading, ...list],
  ]);
}
