/*
 * Turns the company timeline into a flat list of typed blocks, which a renderer can walk from top
 * to bottom without knowing about decades or years. The introduction is written out block by
 * block, and `decade` expands each later group into the same kinds of block, spread into the one
 * list. Texts pass through `say` before they reach `decade`, so the helper needs no notion of
 * language. Both lists are built once, when the module loads, and are shared by every caller;
 * `onPortal` copies just the outer object when it adds its link, so the blocks must not be changed
 * in place.
 */
import { inBothLanguages } from './inBothLanguages';
import type { HistoryBlock, ImageKey } from './types';

/**
 * Lays out one decade as its image, its name, two blocks for each year and a closing space. Three
 * years therefore give 1 + 1 + 3 × 2 + 1 = 9 blocks, and four give 11. `Object.entries` returns
 * whole-number keys in ascending order as strings, so the years come out sorted however they were
 * written, and `year` can serve directly as the text of a subheader. `flatMap` removes the
 * pairing, leaving the blocks of a year side by side in the flat list. Without a `height`, the
 * image block carries `undefined` and the choice of size is left to whoever draws it.
 */
const decade = (
  name: string,
  uri: ImageKey,
  years: Record<number, string>,
  height?: number,
): HistoryBlock[] => [
  { type: 'image', uri, height },
  { type: 'textHeader', text: name },
  ...Object.entries(years).flatMap(([year, text]): HistoryBlock[] => [
    { type: 'textSubHeader', text: year },
    { type: 'descText2', text },
  ]),
  { type: 'space' },
];

/**
 * Decades appear in the order of the calls below, since sorting happens just within each one; a
 * new decade has to be placed by hand. The introduction promises twenty stops in both languages,
 * which matches the years listed: four decades with three and two with four, 12 + 8 = 20. Adding
 * or dropping a year means changing that sentence twice. With the four opening blocks the list has
 * 4 + 4 × 9 + 2 × 11 = 62 entries. The decade name is passed without `say`, so it reads the same
 * in both languages, and the 1980's call is the one that sets its own image height.
 */
export const getHistoryTexts = inBothLanguages((say): { list: readonly HistoryBlock[] } => ({
  list: [
    { type: 'image', uri: 'introToTimeline', height: 135 },
    {
      type: 'text',
      text: say(
        'Korvani began with a simple thought: if people cannot get to a store, the store should get to them.',
        'Korvani nació de una idea sencilla: si la gente no puede llegar a la tienda, la tienda debe llegar a la gente.',
      ),
    },
    {
      type: 'text',
      text: say(
        'Most of what came after was thought up by associates. Here are twenty of the stops along the way.',
        'Casi todo lo que vino después fue idea de los asociados. Estas son veinte paradas del camino.',
      ),
    },
    { type: 'space' },
    ...decade("1960's", 'korvani1960Logo', {
      1963: say(
        'Sisters Ilse and Mirela Korvan buy a retired bookmobile at a county auction, swap its books for groceries and paint a white K on the door. They serve eleven lake towns that have lost their last store.',
        'Las hermanas Ilse y Mirela Korvan compran en una subasta una biblioteca rodante en desuso, cambian los libros por víveres y pintan una K blanca en la puerta. Atienden once pueblos del lago que se habían quedado sin tienda.',
      ),
      1966: say(
        'A blizzard closes the lake road for nine days. The sisters deliver by sled, write down what everyone owes, and tear up the list in spring.',
        'Una nevada cierra el camino del lago durante nueve días. Las hermanas reparten en trineo, anotan lo que cada quien debe y en primavera rompen la lista.',
      ),
      1969: say(
        'With four vans on the road, the name on the receipts becomes Korvani: it was the word their grandmother shouted to call the whole family to dinner.',
        'Con cuatro camionetas en ruta, el nombre en los recibos pasa a ser Korvani: así llamaba su abuela a toda la familia a cenar.',
      ),
    }),
    ...decade("1970's", 'korvani1970Logo', {
      1972: say(
        'The first Korvani without wheels opens in a former boathouse in Tamarack Landing. Customers help carry in the shelves.',
        'El primer Korvani sin ruedas abre en un antiguo cobertizo de botes en Tamarack Landing. Los clientes ayudan a meter los estantes.',
      ),
      1975: say(
        'Every store gets a scale by the door, so that anyone can check what they have paid for. There is still one in each store today.',
        'Cada tienda recibe una báscula junto a la puerta, para que cualquiera compruebe lo que pagó. Hoy sigue habiendo una en cada tienda.',
      ),
      1978: say(
        'Cashier Odile Brandt sews a vest with deep pockets for herself. Within a year the whole company wears her pattern.',
        'La cajera Odile Brandt se cose un chaleco de bolsillos hondos. En menos de un año, toda la empresa usa su diseño.',
      ),
    }),
    ...decade(
      "1980's",
      'korvani1980Logo',
      {
        1981: say(
          'Our first warehouse opens in an old cannery. Its water tower, with the K on top, becomes a landmark for drivers.',
          'Nuestro primer almacén abre en una antigua enlatadora. Su torre de agua, con la K en lo alto, se vuelve un punto de referencia para los conductores.',
        ),
        1984: say(
          'Trucks that used to return empty begin to collect from farms along the way. Local produce reaches the shelf the day after it is picked.',
          'Los camiones que volvían vacíos empiezan a recoger cosechas por el camino. Los productos locales llegan al estante un día después de cortarse.',
        ),
        1988: say(
          'The sisters retire and hand the keys to Amos Tiller, who started at sixteen, washing the vans.',
          'Las hermanas se jubilan y entregan las llaves a Amos Tiller, que había empezado a los dieciséis años lavando las camionetas.',
        ),
      },
      502,
    ),
    ...decade("1990's", 'korvani1990Logo', {
      1991: say(
        'When the only pharmacy in Heron Point closes, we ask the pharmacist to move in with us. Pharmacies follow in most stores.',
        'Cuando cierra la única farmacia de Heron Point, invitamos a la farmacéutica a instalarse con nosotros. Pronto hay farmacias en casi todas las tiendas.',
      ),
      1994: say(
        'Groceries, clothing and hardware come together in our first big store. Its aisles are named after the towns of the first route.',
        'Víveres, ropa y ferretería se reúnen en nuestra primera tienda grande. Sus pasillos llevan los nombres de los pueblos de la primera ruta.',
      ),
      1997: say(
        'Associates in our western stores translate every sign and handbook into Spanish. The company makes both languages the rule.',
        'Los asociados de las tiendas del oeste traducen todos los letreros y manuales al español. La empresa adopta los dos idiomas como norma.',
      ),
    }),
    ...decade("2000's", 'korvani2000Logo', {
      2001: say(
        'The Last Stop program begins: good food we can’t sell goes to a local pantry the same day.',
        'Nace el programa Última Parada: los alimentos en buen estado que no podemos vender llegan ese mismo día a un banco de alimentos local.',
      ),
      2004: say(
        'Night School opens in our break rooms. In its first year, 340 associates earn their high school diploma.',
        'La Escuela Nocturna abre en nuestras salas de descanso. En su primer año, 340 asociados terminan la preparatoria.',
      ),
      2007: say(
        'A store in Peoria is the first to make its own electricity, with solar panels on the roof.',
        'Una tienda de Peoria es la primera en generar su propia electricidad, con paneles solares en el techo.',
      ),
      2009: say(
        'Associates set up the Sled Fund, named for the winter of 1966, to help coworkers through a fire, a flood or an illness.',
        'Los asociados crean el Fondo del Trineo, en recuerdo del invierno de 1966, para apoyar a sus compañeros tras un incendio, una inundación o una enfermedad.',
      ),
    }),
    ...decade("2010's", 'korvani2010Logo', {
      2011: say(
        'Customers can order from home and have their groceries brought out to the car.',
        'Los clientes pueden hacer su pedido desde casa y recibirlo en su auto.',
      ),
      2013: say(
        'For our fiftieth birthday, volunteers restore the first van and drive it to every store.',
        'Por nuestros cincuenta años, un grupo de voluntarios restaura la primera camioneta y la lleva a todas las tiendas.',
      ),
      2016: say(
        'Stores dim the lights and turn off the music for one quiet hour each morning, an idea that came from an overnight stocker and his son.',
        'Cada mañana, las tiendas bajan las luces y apagan la música durante una hora tranquila, idea de un asociado del turno de noche y su hijo.',
      ),
      2019: say(
        'Electric vans return to the lake road. They stop in the same eleven towns, with the same white K on the door.',
        'Camionetas eléctricas vuelven al camino del lago. Paran en los mismos once pueblos, con la misma K blanca en la puerta.',
      ),
    }),
  ],
}));
