/*
 * Holds the advice for a candidate's first day in English and Spanish, in three independent sets:
 * what to wear, what to bring, and tips told by associates. The first two are flat objects whose
 * numbered or prefixed keys follow the order of reading, so several texts make sense only right
 * after the one before. The third is a list of sections, each with a picture name, a title and a
 * quotation. Besides words, one set also carries a link, which changes with the language just as
 * the text does.
 */
import { address } from '@velmora/env';
import { inBothLanguages } from './inBothLanguages';
import type { Section } from './types';

/**
 * There are two lists, each with its own lead-in. `subbodyText` ends in a colon and introduces
 * `items`, the three things to wear; `subheader` introduces `subitems`, the five things to leave
 * at home. The two arrays have the same form, so putting one under the other's heading would
 * compile and turn the advice upside down.
 */
export const getwhattowearDataJson = inBothLanguages(say => ({
  bodyText: say(
    'Come as you are, in clothes you can move in.',
    'Ven como eres, con ropa que te deje moverte.',
  ),
  subbodyText: say(
    'We give you your vest and badge when you arrive. You will walk a lot and visit the coolers, so this is what works best:',
    'Te daremos tu chaleco y tu gafete al llegar. Caminarás mucho y entrarás a los cuartos fríos, así que esto es lo que mejor funciona:',
  ),
  items: [
    say(
      'A clean shirt or blouse in any color, and a layer for the cold',
      'Una camisa o blusa limpia de cualquier color, y algo para el frío',
    ),
    say(
      'Jeans, work pants or a skirt that reaches the knee',
      'Jeans, pantalones de trabajo o una falda hasta la rodilla',
    ),
    say('Closed-toe shoes with non-slip soles', 'Zapatos cerrados con suela antiderrapante'),
  ],
  subheader: say('What to leave at home', 'Qué dejar en casa'),
  subitems: [
    say('Sandals, slippers and high heels', 'Sandalias, pantuflas y tacones altos'),
    say('Clothes with offensive words or pictures', 'Ropa con palabras o imágenes ofensivas'),
    say(
      'Torn or very loose clothes that can catch on a cart',
      'Ropa rota o muy holgada que pueda atorarse en un carrito',
    ),
    say('Long necklaces and dangling earrings', 'Collares largos y aretes colgantes'),
    say(
      'Strong perfume, since you may work near food',
      'Perfumes fuertes, porque podrías trabajar cerca de alimentos',
    ),
  ],
}));

/**
 * `subheader2`, `subText`, `or` and `subText2` form one choice and must stay in that order: either
 * one document from List A, or two documents, one from List B and one from List C. Keep the words
 * 'such as', because the documents named are examples and the text above leaves the choice to the
 * candidate. `minorContent1` opens with its own question about age, so it also reads correctly to
 * an adult. `navLink` goes with `linkText`; both `address` calls run before `say` gets their
 * results, whichever language is wanted, so both names have to resolve.
 */
export const getwhatToBringDataJson = inBothLanguages(say => ({
  minorContent1: say(
    'Under 18? Your state may ask for a work permit or a parent’s signature. Ask your school or call the store before your first day.',
    '¿Tienes menos de 18 años? Tu estado puede exigir un permiso de trabajo o la firma de tu madre, padre o tutor. Pregunta en tu escuela o llama a la tienda antes de tu primer día.',
  ),
  headerText: say('Your bank details', 'Tus datos bancarios'),
  bodyText: say(
    'To have your pay sent straight to your account, bring your routing number and account number. You’ll find both in your bank’s app or on a check.',
    'Para recibir tu pago directo en tu cuenta, trae tu número de ruta y tu número de cuenta. Los encuentras en la aplicación de tu banco o en un cheque.',
  ),
  bodyText2: say(
    'No bank account? That’s fine. We can pay you on a free pay card instead.',
    '¿No tienes cuenta bancaria? No hay problema. Podemos pagarte con una tarjeta de nómina gratuita.',
  ),
  subheader: say('Your documents for Form I-9', 'Tus documentos para el Formulario I-9'),
  subbodyText: say(
    'Every employer in the United States has to verify your identity and your eligibility to work. We’ll fill out the form together on your first day.',
    'Todo empleador en Estados Unidos debe verificar quién eres y que puedes trabajar aquí. Llenaremos el formulario juntos en tu primer día.',
  ),
  subbodyText2: say(
    'Bring originals that have not expired; we cannot accept copies or photos. Which documents you show is your choice.',
    'Trae originales vigentes; no podemos aceptar copias ni fotos. Tú eliges qué documentos presentar.',
  ),
  subheader2: say('You need either:', 'Necesitas una de estas opciones:'),
  subText: say(
    'One document from List A, such as a U.S. passport or a permanent resident card',
    'Un documento de la Lista A, como un pasaporte de EE. UU. o una tarjeta de residente permanente',
  ),
  or: say('OR', 'O'),
  subText2: say(
    'One document from List B, such as a driver’s license, and one from List C, such as a Social Security card',
    'Un documento de la Lista B, como una licencia de conducir, y uno de la Lista C, como una tarjeta del Seguro Social',
  ),
  linkText: say('View list of acceptable documents', 'Ver lista de documentos aceptables'),
  navLink: say(
    address('acceptableDocuments', '/portal/en/documents'),
    address('acceptableDocumentsSpanish', '/portal/es/documents'),
  ),
}));

/**
 * These sections carry a `description` where those of other pages carry `items`, so code that
 * shows a Section can't count on either. The speaker and department stand in the same string,
 * after the closing quotation mark; there is no separate field for them. The picture names can't
 * be worked out from the position in the list: the first has no number and the third ends in 4, so
 * each entry must state its own.
 */
export const getTipsDay1MockJson = inBothLanguages(say => ({
  list: [
    {
      imageUri: 'korvani1994Logo',
      title: say('Come ten minutes early', 'Llega diez minutos antes'),
      description: say(
        '“The store is bigger than it looks, and I spent five minutes finding the right door. Go to the service desk and say that it’s your first day. They are expecting you.” Renata, bakery',
        '“La tienda es más grande de lo que parece y tardé cinco minutos en dar con la puerta. Ve al mostrador de servicio y di que es tu primer día. Te estarán esperando”. Renata, panadería',
      ),
    },
    {
      imageUri: 'korvani1994Logo2',
      title: say('Ask, then ask again', 'Pregunta y vuelve a preguntar'),
      description: say(
        '“Nobody expects you to know where the birthday candles are. I still ask something every day, after six years. Keep a small notebook in your vest.” Theo, front end',
        '“Nadie espera que sepas dónde están las velitas de cumpleaños. Después de seis años, sigo preguntando algo todos los días. Lleva una libreta en tu chaleco”. Theo, cajas',
      ),
    },
    {
      imageUri: 'korvani1994Logo4',
      title: say('Be kind to your feet', 'Cuida tus pies'),
      description: say(
        '“Don’t break in new shoes on day one. Wear your most comfortable pair, bring a water bottle, and take every break you’re given.” Imani, overnight stocking',
        '“No estrenes zapatos el primer día. Usa tu par más cómodo, trae una botella de agua y toma todos tus descansos”. Imani, surtido nocturno',
      ),
    },
    {
      imageUri: 'korvani1994Logo5',
      title: say('Eat lunch with someone', 'Come con alguien'),
      description: say(
        '“I was going to eat in my car. Someone waved me over to their table, and now we carpool. Everyone in that room was new once.” Luis, garden center',
        '“Iba a comer en mi auto. Alguien me invitó a su mesa y ahora venimos juntos al trabajo. Todos en esa sala fueron nuevos alguna vez”. Luis, jardinería',
      ),
    },
  ] satisfies Section[],
}));
