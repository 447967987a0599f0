/*
 * Holds the Mexican Spanish terms of use, with the same fields and the same order of sections as
 * the English ones. The English object is imported only for its type, so this module does not load
 * the English text at run time. The page builder treats both alike and numbers the sections by
 * position, so a section added, removed or moved in one language must be changed likewise in the
 * other for "section 5" to mean the same in both.
 */
import type { termsEnUS } from './termsOfUse.en-US';

/**
 * The type makes the compiler report a missing or misspelt field, for instance a section without
 * `paragraphs`. It does not compare the lengths of the lists: a section or a paragraph left out
 * here still compiles, so check the two texts side by side after an edit.
 */
export const termsEsMX: typeof termsEnUS = {
  title: 'Condiciones de uso de Me@Korvani',
  introduction:
    'Estas condiciones son un acuerdo entre tú y Korvani sobre el uso de la app Me@Korvani. Léelas con atención. Al elegir "Estoy de acuerdo" o al usar la app, las aceptas. Puedes volver a leerlas cuando quieras en Ajustes.',
  keyPoint:
    'Si se te paga por hora, no trabajes en esta app sin haber marcado tu entrada. Todo el tiempo que trabajes debe quedar registrado, y Korvani te lo pagará.',
  sections: [
    {
      heading: 'Quién puede usar la app',
      paragraphs: [
        'La app es para los asociados actuales de Korvani y para los candidatos que ya aceptaron una oferta. Los invitados pueden usar las secciones que no requieren iniciar sesión. Lo que ves depende de tu puesto, de tu centro de trabajo y de si marcaste tu entrada.',
      ],
    },
    {
      heading: 'Usar tu propio teléfono es voluntario',
      paragraphs: [
        'No tienes que instalar la app en un dispositivo personal. Puedes marcar tu entrada, ver tu horario y pedir tiempo libre en los equipos de tu centro de trabajo. Decidir no usar tu teléfono no te perjudicará.',
      ],
    },
    {
      heading: 'Tu cuenta y tu PIN',
      paragraphs: [
        'Inicia sesión solo con tu propia cuenta y no compartas tu contraseña ni tu PIN. Nadie de Korvani te los pedirá. En un dispositivo compartido, cierra tu sesión antes de entregarlo.',
        'Si activas el desbloqueo con huella o rostro, cualquier persona cuya huella o rostro esté guardado en ese dispositivo podrá abrir la app en tu nombre. Avisa de inmediato a tu gerente si se pierde un dispositivo o si crees que alguien usó tu cuenta.',
      ],
    },
    {
      heading: 'Registro de tu tiempo',
      paragraphs: [
        'Marca tu entrada al empezar a trabajar, marca tu salida al terminar y registra tus comidas en el momento en que las tomes. Nunca marques por otra persona ni pidas que alguien marque por ti.',
        'Un registro cuenta en cuanto la app lo confirma. Si la app no puede confirmarlo, usa un reloj checador de tu centro de trabajo. Si falta un registro o es incorrecto, corrígelo o avisa a tu gerente para que tu pago sea correcto.',
      ],
    },
    {
      heading: 'No se trabaja fuera de turno',
      paragraphs: [
        'Fuera de tu turno puedes consultar, si lo deseas, tu horario, tus registros y tus solicitudes. Las herramientas de trabajo permanecen cerradas mientras no hayas marcado tu entrada. Nadie puede pedirte que trabajes ni que contestes mensajes de trabajo fuera de turno. Si sucede, registra ese tiempo y repórtalo.',
      ],
    },
    {
      heading: 'Ubicación',
      paragraphs: [
        'Cuando marcas, la app revisa tu ubicación y la red Wi-Fi para confirmar que estás en un centro de trabajo de Korvani. No sigue tu ubicación en segundo plano. Puedes retirar el permiso en los ajustes de tu dispositivo; en ese caso tendrás que usar un reloj checador.',
      ],
    },
    {
      heading: 'Notificaciones',
      paragraphs: [
        'Con tu permiso, la app envía notificaciones sobre tu horario, tus solicitudes y el estado de tus registros. No tienes que leerlas ni contestarlas fuera de tu horario de trabajo, y puedes desactivarlas en Ajustes.',
      ],
    },
    {
      heading: 'Cargos por datos',
      paragraphs: [
        'Sin Wi-Fi, la app usa tu plan de datos móviles y tu compañía telefónica puede cobrártelo. Activa el Ahorro de datos en Ajustes para usar solo Wi-Fi. Si la ley te da derecho al reembolso de esos gastos, consulta a tu oficina de personal.',
      ],
    },
    {
      heading: 'Tu información',
      paragraphs: [
        'Korvani guarda tus inicios de sesión, tus registros y tus solicitudes, el tipo de dispositivo que usas y datos sobre el funcionamiento de la app. Usa esta información para pagarte, operar sus centros de trabajo y mantener la app segura y en servicio. La app no lee tus mensajes, contactos ni fotos personales.',
        'El personal de soporte autorizado puede ver la app como tú la ves para resolver un problema. La política de privacidad, en Ajustes, explica cuánto tiempo se conserva la información y cómo pedir una copia o una corrección.',
      ],
    },
    {
      heading: 'Uso aceptable',
      paragraphs: [
        'Las políticas laborales de Korvani también se aplican en la app. No la uses para acosar a nadie, para falsear un registro o tu ubicación, ni para obtener información que no te corresponde. No la uses mientras conduces u operas equipo.',
      ],
    },
    {
      heading: 'Información confidencial',
      paragraphs: [
        'Usa la información de los clientes y la información comercial no pública de Korvani solo para tu trabajo. Nada en estas condiciones limita tu derecho a hablar de tu sueldo o de tus condiciones de trabajo, a actuar junto con otros asociados ni a presentar una queja ante una autoridad.',
      ],
    },
    {
      heading: 'Propiedad',
      paragraphs: [
        'La app pertenece a Korvani y a sus licenciantes. Tienes un derecho personal e intransferible a usarla conforme a estas condiciones. Las partes creadas por otros se rigen por sus propias licencias, que aparecen en Avisos de terceros. Korvani puede usar las sugerencias que envíes sin deberte un pago por ellas.',
      ],
    },
    {
      heading: 'Disponibilidad',
      paragraphs: [
        'La app se ofrece tal como está. Puede no estar disponible o no estar al día, y Korvani puede modificarla o exigir una actualización. Hasta donde la ley lo permita, Korvani no responde por las pérdidas que cause una interrupción. Esto nunca limita tu derecho a cobrar todo el tiempo trabajado.',
      ],
    },
    {
      heading: 'Fin del uso',
      paragraphs: [
        'Puedes dejar de usar la app en cualquier momento. Tu acceso termina cuando termina tu empleo, y Korvani puede suspenderlo para proteger tu cuenta o si se incumplen estas condiciones. Estas condiciones no son un contrato de trabajo ni modifican el tuyo.',
      ],
    },
    {
      heading: 'Cambios y preguntas',
      paragraphs: [
        'Korvani te avisará antes de que entre en vigor un cambio importante en estas condiciones. Si una parte no puede aplicarse, el resto sigue vigente. Si la ley de tu lugar de trabajo te da más derechos, se aplica esa ley.',
        'Si tienes preguntas, acude a tu gerente o a tu oficina de personal. Puedes plantear cualquier inquietud sin temor a represalias.',
      ],
    },
  ],
};
