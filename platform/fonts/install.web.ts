import icomoon from '../../assets/fonts/icomoon.ttf';
import black from '../../assets/fonts/Tarnel-Black.ttf';
import blackItalic from '../../assets/fonts/Tarnel-BlackItalic.ttf';
import bold from '../../assets/fonts/Tarnel-Bold.ttf';
import boldItalic from '../../assets/fonts/Tarnel-BoldItalic.ttf';
import light from '../../assets/fonts/Tarnel-Light.ttf';
import lightItalic from '../../assets/fonts/Tarnel-LightItalic.ttf';
import medium from '../../assets/fonts/Tarnel-Medium.ttf';
import mediumItalic from '../../assets/fonts/Tarnel-MediumItalic.ttf';
import regular from '../../assets/fonts/Tarnel-Regular.ttf';
import regularItalic from '../../assets/fonts/Tarnel-RegularItalic.ttf';
import thin from '../../assets/fonts/Tarnel-Thin.ttf';
import thinItalic from '../../assets/fonts/Tarnel-ThinItalic.ttf';

const FACES = [
  { name: 'Thin', weight: 100, upright: thin, italic: thinItalic },
  { name: 'Light', weight: 300, upright: light, italic: lightItalic },
  { name: 'Regular', weight: 400, upright: regular, italic: regularItalic },
  { name: 'Medium', weight: 500, upright: medium, italic: mediumItalic },
  { name: 'Bold', weight: 700, upright: bold, italic: boldItalic },
  { name: 'Black', weight: 900, upright: black, italic: blackItalic },
];

// A face is only downloaded once a text needs it. In the browser a packaged file's handle is its address.
const rule = (family: string, file: number, descriptors: string) =>
  `@font-face{font-family:"${family}";src:url("${file}");${descriptors}}`;

// Claiming every weight keeps the browser from thickening a face that is bold already.
const ONE_FACE = 'font-display:swap;font-weight:100 900';

const sheet = document.createElement('style');
sheet.textContent = [
  // No other font has these characters, so there is nothing to show in the meantime.
  rule('icomoon', icomoon, 'font-display:block;font-weight:100 900'),
  // Screens name either a face ("Tarnel-Bold") or the family with a weight.
  ...FACES.flatMap(({ name, weight, upright, italic }) => [
    rule(`Tarnel-${name}`, upright, ONE_FACE),
    rule(`Tarnel-${name}Italic`, italic, ONE_FACE),
    rule('Tarnel', upright, `font-display:swap;font-weight:${weight}`),
    rule('Tarnel', italic, `font-display:swap;font-weight:${weight};font-style:italic`),
  ]),
].join('');
document.head.append(sheet);
