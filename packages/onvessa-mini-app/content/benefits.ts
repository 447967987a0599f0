import { inBothLanguages } from './inBothLanguages';
import type { Section } from './types';

/** For guests: each item is a bullet. */
export const getBenefitsMockJson = inBothLanguages(say => ({
  subHeader: say('We take care of our own', 'Cuidamos a los nuestros'),
  description: say(
    'A good job gives you more than a paycheck. These benefits are open to full-time and part-time associates; some begin on your first day, others after 60 days.',
    'Un buen trabajo te da más que un sueldo. Estos beneficios son para asociados de tiempo completo y parcial; algunos empiezan el primer día y otros a los 60 días.',
  ),
  list: [
    {
      imageUri: 'healthBanner',
      title: say('Your health', 'Tu salud'),
      items: [
        say(
          'Medical plans for you, your partner and your children',
          'Planes médicos para ti, tu pareja y tus hijos',
        ),
        say(
          'Dental and vision coverage, with a free checkup every year',
          'Cobertura dental y de la vista, con una revisión gratuita al año',
        ),
        say('A nurse on the phone, day and night', 'Personal de enfermería por teléfono, de día y de noche'),
        say(
          'Eight free counseling sessions a year',
          'Ocho sesiones gratuitas de orientación psicológica al año',
        ),
        say('Paid sick time from your first day', 'Tiempo pagado por enfermedad desde el primer día'),
      ],
    },
    {
      imageUri: 'retirementBanner',
      title: say('Your money', 'Tu dinero'),
      items: [
        say('A retirement plan with a company match', 'Un plan de retiro al que aportamos cuando tú aportas'),
        say(
          '12% off your purchases in every Korvani store',
          '12% de descuento en tus compras en todas las tiendas Korvani',
        ),
        say(
          'A share of your store’s results twice a year',
          'Una parte de los resultados de tu tienda dos veces al año',
        ),
        say('Life insurance at no cost to you', 'Seguro de vida sin costo para ti'),
        say('Help from the Sled Fund in an emergency', 'Ayuda del Fondo del Trineo en una emergencia'),
      ],
    },
  ] satisfies Section[],
}));

/** For candidates: the name of a benefit, then its paragraph. */
export const getCandidateBenefitsDataJson = inBothLanguages(say => ({
  list: [
    {
      imageUri: 'healthBanner',
      title: say('Your health', 'Tu salud'),
      items: [
        say('Medical plans', 'Planes médicos'),
        say(
          'After 60 days you can choose one of three plans and add your partner and children. Checkups and vaccines are free in all of them.',
          'A los 60 días puedes elegir uno de tres planes e incluir a tu pareja y a tus hijos. Las revisiones y las vacunas son gratuitas en todos.',
        ),
        say('Dental and vision', 'Dental y vista'),
        say(
          'Two cleanings and one eye exam a year are covered, with an allowance for glasses or contact lenses.',
          'Cubrimos dos limpiezas y un examen de la vista al año, con un apoyo para anteojos o lentes de contacto.',
        ),
        say('Nurse line', 'Línea de enfermería'),
        say(
          'Talk to a nurse in English or Spanish at any hour, even if you haven’t joined one of our plans.',
          'Habla con personal de enfermería en inglés o español a cualquier hora, aunque no estés en ninguno de nuestros planes.',
        ),
        say('Counseling', 'Orientación psicológica'),
        say(
          'Everyone in your household gets eight free sessions a year. Your store is never told who uses them.',
          'Cada persona de tu hogar tiene ocho sesiones gratuitas al año. Tu tienda nunca sabe quién las usa.',
        ),
      ],
    },
    {
      imageUri: 'retirementBanner',
      title: say('Your money', 'Tu dinero'),
      items: [
        say('Retirement plan', 'Plan de retiro'),
        say(
          'For every dollar you save, up to 4% of your pay, we add another. It is yours from the start.',
          'Por cada dólar que ahorras, hasta el 4% de tu sueldo, nosotros ponemos otro. Es tuyo desde el principio.',
        ),
        say('Associate discount', 'Descuento de asociado'),
        say(
          'Show your badge for 12% off in every Korvani store, groceries included.',
          'Muestra tu gafete y recibe 12% de descuento en todas las tiendas Korvani, incluidos los alimentos.',
        ),
        say('Store share', 'Reparto de la tienda'),
        say(
          'When your store has a good six months, everyone who worked there gets a share, based on the hours they put in.',
          'Cuando tu tienda tiene un buen semestre, todos reciben una parte según las horas que trabajaron.',
        ),
        say('Rainy-day savings', 'Ahorro para imprevistos'),
        say(
          'Put a little of each paycheck aside. When you reach $300, we add $50.',
          'Aparta un poco de cada pago. Cuando llegues a $300, agregamos $50.',
        ),
        say('Life and disability insurance', 'Seguro de vida e incapacidad'),
        say(
          'Basic coverage costs you nothing, and you can add more if you like.',
          'La cobertura básica no te cuesta nada y puedes ampliarla si lo deseas.',
        ),
        say('The Sled Fund', 'El Fondo del Trineo'),
        say(
          'After a fire, a flood or a serious illness you can ask for a grant you don’t have to pay back.',
          'Tras un incendio, una inundación o una enfermedad grave, puedes pedir un apoyo que no tienes que devolver.',
        ),
      ],
    },
    {
      imageUri: 'thriveOnwardBanner',
      title: say('Your life and your future', 'Tu vida y tu futuro'),
      items: [
        say('Paid time off', 'Tiempo libre pagado'),
        say(
          'You earn it with every hour you work, and request it right in this app.',
          'Lo acumulas con cada hora que trabajas y lo solicitas en esta misma aplicación.',
        ),
        say('Sick time', 'Tiempo por enfermedad'),
        say(
          'Stay home when you or your child is sick. It is paid from your first day.',
          'Quédate en casa si tú o tu hijo se enferman. Se paga desde el primer día.',
        ),
        say('Leave for new parents', 'Licencia por nacimiento o adopción'),
        say(
          'After a year with us, you get ten paid weeks when a child is born or adopted.',
          'Tras un año con nosotros, tienes diez semanas pagadas por nacimiento o adopción.',
        ),
        say('Schedules you can plan on', 'Horarios para planear tu vida'),
        say(
          'See your shifts well ahead, tell us when you are available, and swap with a coworker.',
          'Consulta tus turnos con anticipación, dinos cuándo estás disponible y haz cambios con tus compañeros.',
        ),
        say('Night School', 'Escuela Nocturna'),
        say(
          'Finish high school or work toward a degree. We pay for the classes and the books.',
          'Termina la preparatoria o avanza hacia un título. Nosotros pagamos las clases y los libros.',
        ),
        say('Language classes', 'Clases de idiomas'),
        say(
          'Learn English, Spanish or sign language in small groups, free of charge.',
          'Aprende inglés, español o lengua de señas en grupos pequeños y sin costo.',
        ),
        say('Learn a trade', 'Aprende un oficio'),
        say(
          'Train on paid time as a baker, butcher, driver or pharmacy technician.',
          'Capacítate en horario pagado en panadería, carnicería, transporte o farmacia.',
        ),
        say('A way up', 'Un camino para crecer'),
        say(
          'Every leadership role is offered to associates first, and a mentor helps you prepare.',
          'Cada puesto de liderazgo se ofrece primero a los asociados, y un mentor te ayuda a prepararte.',
        ),
        say('Getting to work', 'Cómo llegar al trabajo'),
        say(
          'We pay half of your bus pass, or help you find a carpool.',
          'Pagamos la mitad de tu pase de autobús o te ayudamos a compartir el viaje.',
        ),
        say('Neighbor days', 'Días de buen vecino'),
        say(
          'Spend two paid days a year helping a cause in your town.',
          'Dedica dos días pagados al año a ayudar en una causa de tu comunidad.',
        ),
      ],
    },
  ] satisfies Section[],
}));
