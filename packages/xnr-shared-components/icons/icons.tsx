/*
 * Defines the icon set as path data on a grid of 24, where `icon` binds each drawing to a
 * component that renders through `ImageIcon`. Shapes that several icons share are strings, joined
 * with the strokes of each icon. Size and colour are left to the props.
 */
import { type Drawing, type IconProps, ImageIcon } from './ImageIcon';

/**
 * `source` comes after the props, so a caller cannot swap the drawing.
 */
const icon = (drawing: Drawing) => (props: IconProps) => <ImageIcon {...props} source={drawing} />;

/**
 * Two half circles, because an SVG arc that ends where it starts draws nothing. `circle(12, 12,
 * 9.5)` starts at 2.5 12, goes 19 to the right and 19 back. It opens with an absolute move and
 * closes itself, so it can stand anywhere in a path.
 */
const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;
/**
 * Meant for `solid`: filled, it is 2.3 across, a little wider than the pen.
 */
const dot = (x: number, y: number) => circle(x, y, 1.15);

const RING = circle(12, 12, 9.5);
/**
 * Half of the pen lies outside a ring: 9.5 + 0.95 = 10.45 with a pen of 1.9. A filled disc of 10.5
 * therefore looks about as large.
 */
const DISC = circle(12, 12, 10.5);
const BOLT = 'M13.5 2.5 5 13.5h6l-.5 8 8.5-11h-6z';
/**
 * The small `m` counts as absolute only at the very start of a path, so this shape cannot follow
 * another one as it is.
 */
const STAR = 'm12 3 2.8 5.9 6.4.8-4.7 4.5 1.2 6.4-5.7-3.1-5.7 3.1 1.2-6.4-4.7-4.5 6.4-.8z';

export const ArrowLeftIcon = icon({ line: 'M20.5 12h-17M10 5.5 3.5 12l6.5 6.5' });
export const ArticleIcon = icon({ line: 'M4.5 3h15v18h-15zM8 8h8M8 12h8M8 16h5' });
export const BarcodeIcon = icon({
  solid:
    'M2 5h2v14H2zM5.5 5h1v14h-1zM8 5h3v14H8zM12.5 5h1v14h-1zM15.5 5h2v14h-2zM19 5h1v14h-1zM21 5h1v14h-1z',
});
export const CalendarIcon = icon({ line: 'M3.5 5h17v15.5h-17zM3.5 10h17M8 2.5V7M16 2.5V7' });
export const CaretDownIcon = icon({ solid: 'M6 9h12l-6 7z' });
export const CaretUpIcon = icon({ solid: 'M6 15h12l-6-7z' });
export const CheckCircleIcon = icon({ line: `${RING}M7.5 12.3l3.2 3.2 5.8-6.5` });
export const CheckIcon = icon({ line: 'm4 12.5 5.5 5.5L20 6.5' });
export const ChevronDownIcon = icon({ line: 'm5 8.5 7 7 7-7' });
export const ChevronLeftIcon = icon({ line: 'm15.5 5-7 7 7 7' });
export const ChevronRightIcon = icon({ line: 'm8.5 5 7 7-7 7' });
export const ChevronUpIcon = icon({ line: 'm5 15.5 7-7 7 7' });
export const ClockIcon = icon({ line: `${RING}M12 6.5V12l3.8 2.3` });
/**
 * The cross is a hole in the disc: `ImageIcon` fills by the even-odd rule, which leaves a shape
 * inside another one open.
 */
export const CloseCircleFillIcon = icon({
  solid: `${DISC}M8.6 7.3 12 10.7l3.4-3.4 1.3 1.3-3.4 3.4 3.4 3.4-1.3 1.3-3.4-3.4-3.4 3.4-1.3-1.3 3.4-3.4-3.4-3.4z`,
});
export const CloseIcon = icon({ line: 'm5 5 14 14M19 5 5 19' });
export const DirectionIcon = icon({ line: 'm12 2 10 10-10 10L2 12zM8.5 14.5v-3h7M13.3 9.2l2.3 2.3-2.3 2.3' });
/**
 * The bar and its dot are holes as well, so the background shows through them.
 */
export const ExclamationCircleFillIcon = icon({ solid: `${DISC}M11 6.5h2v7h-2z${circle(12, 16.5, 1.3)}` });
/**
 * The bar is drawn with the pen, the dot is filled.
 */
export const ExclamationCircleIcon = icon({ line: `${RING}M12 7v6`, solid: dot(12, 16.5) });
export const ExternalLinkIcon = icon({ line: 'M10 5H4v15h15v-6M14 3.5h6.5V10M20.5 3.5 11 13' });
export const FlashIcon = icon({ line: BOLT });
/**
 * The slash may follow directly, as the bolt is closed and the slash opens with an absolute move.
 */
export const FlashSlashIcon = icon({ line: `${BOLT}M3.5 3.5l17 17` });
export const GlimmetIcon = icon({
  solid:
    'M3.5 3a2 2 0 0 1 4 0v7.5l10.2-9a2 2 0 0 1 2.6 3L10.8 12l9.5 7.5a2 2 0 0 1-2.6 3l-10.2-9V21a2 2 0 0 1-4 0z',
});
export const GlobeIcon = icon({ line: `${RING}M2.5 12h19M12 2.5c-5.5 5-5.5 14 0 19 5.5-5 5.5-14 0-19z` });
export const InfoCircleIcon = icon({ line: `${RING}M12 11v6`, solid: dot(12, 7.5) });
export const LocationIcon = icon({
  line: `M12 21.5c-4.5-4.5-7-8-7-12a7 7 0 0 1 14 0c0 4-2.5 7.5-7 12z${circle(12, 9.5, 2.5)}`,
});
export const MicrophoneIcon = icon({
  line: 'M9 5.5a3 3 0 0 1 6 0v6a3 3 0 0 1-6 0zM5.5 11.5a6.5 6.5 0 0 0 13 0M12 18v3.5',
});
export const MinusIcon = icon({ line: 'M4.5 12h15' });
/**
 * Dots at 5, 12 and 19, evenly spaced around the middle of the grid.
 */
export const MoreIcon = icon({ solid: [5, 12, 19].map(x => circle(x, 12, 1.75)).join('') });
export const PencilIcon = icon({ line: 'm3.5 20.5 1-5 12-12 4 4-12 12zM14 6l4 4' });
export const PlusIcon = icon({ line: 'M4.5 12h15M12 4.5v15' });
export const PrinterIcon = icon({ line: 'M7 8V3h10v5M7 17H3V8h18v9h-4M7 13.5h10V21H7z' });
export const QuestionCircleIcon = icon({
  line: `${RING}M9.2 9.5a2.8 2.8 0 1 1 4.3 2.4c-1 .6-1.5 1-1.5 1.9`,
  solid: dot(12, 17),
});
/**
 * The handle starts 5.1 right of and below the centre of the lens, about 7.2 away and so just
 * outside its radius of 7.
 */
export const SearchIcon = icon({ line: `${circle(10.5, 10.5, 7)}M15.6 15.6 21 21` });
/**
 * Filled and outlined, so it is as large as the star that has only an outline.
 */
export const StarFillIcon = icon({ line: STAR, solid: STAR });
/**
 * The outline is whole, while the filling is the left half, cut straight at x = 12.
 */
export const StarHalfIcon = icon({ line: STAR, solid: 'M12 3v14.5l-5.7 3.1 1.2-6.4-4.7-4.5 6.4-.8z' });
export const StarIcon = icon({ line: STAR });
export const StoreIcon = icon({
  line: 'M3 9l2-5.5h14L21 9a3 3 0 0 1-6 0 3 3 0 0 1-6 0 3 3 0 0 1-6 0zM4.5 12v8.5h15V12M10 20.5v-5h4v5',
});
export const TagIcon = icon({ line: 'M3 3h8.5l10 10-8.5 8.5-10-10z', solid: circle(7.75, 7.75, 1.5) });
export const ThumbDownIcon = icon({
  line: 'M7.5 13.5H3v-10h14.5a2 2 0 0 1 2 1.6l1.5 7.5a2 2 0 0 1-2 2.4h-5.5l.7 3.5c.3 2-1.2 2.7-2.7 2.5l-4-7.5v-10',
});
/**
 * `ThumbDownIcon` mirrored at y = 12: 13.5 becomes 10.5, vertical steps change sign and arcs turn
 * the other way. A change to one needs the same in the other.
 */
export const ThumbUpIcon = icon({
  line: 'M7.5 10.5H3v10h14.5a2 2 0 0 0 2-1.6l1.5-7.5a2 2 0 0 0-2-2.4h-5.5l.7-3.5c.3-2-1.2-2.7-2.7-2.5l-4 7.5v10',
});
export const WarningIcon = icon({ line: 'M12 3 22 20.5H2zM12 9.5V14', solid: dot(12, 17.25) });
