/*
 * Holds the Mexican Spanish texts under the same keys as the English ones. The index names this
 * module in a dynamic import under 'es-MX', so it is loaded when that language is needed and not
 * with the English texts. The import of enUS is for its type alone and vanishes at build time, so
 * no English text is pulled in from here. Keys are shared with English and must not be translated;
 * just the values are.
 */
import type { SameKeys } from '@velmora/texts';
import type { enUS } from './en-US';

/**
 * Serves as the body of the same ten modal messages as its English counterpart. Keep it general:
 * it stands under headers as different as a failed send, a missing QIN and an unknown time zone.
 */
const connectivityText =
  'Puede haber un problema de conexión. Actualiza la pantalla o comunícate con soporte.';

/**
 * The annotation ties the keys to those of enUS, so a key added, renamed or removed there needs
 * the same change here. Sentence halves must still work around the number between them:
 * mealConstraint reads 'Debes esperar 5 minuto(s) más para terminar tu comida', with 'más' after
 * the number. The first half of torRequestOverride keeps its closing space, or it would run into
 * the second when the two are joined. Month and weekday names are in lower case, as Spanish writes
 * them, so code that opens a line with one gets a small letter.
 */
const esMX: SameKeys<typeof enUS> = {
  clocking: {
    title: {
      timeClock: 'Registros del turno de hoy',
      punchLog: 'Registros pasados',
      today: 'Hoy',
      korvaniTime: 'Hora Korvani',
      widgetIcon: 'Reloj checador',
      reason: 'Motivo',
      adjustedBy: 'Ajustado por',
    },
    punchType: {
      clockIn: 'Inicio del turno',
      clockOut: 'Fin del turno',
      mealStart: 'Inicio de la comida',
      mealEnd: 'Fin de la comida',
      mealStartOptional: 'Inicio de la comida (opcional)',
      mealEndOptional: 'Fin de la comida (opcional)',
      clockInButton: 'Iniciar turno',
      clockOutButton: 'Terminar turno',
      mealStartButton: 'Iniciar comida',
      mealEndButton: 'Terminar comida',
    },
    clockStatus: {
      clockedIn: 'En turno',
      clockedOut: 'Fuera del turno',
      onMeal: 'Comiendo',
    },
    punchContainer: {
      systemGenerated: 'Generado por el sistema',
      errorText:
        'Tus registros no están disponibles en este momento. Aún puedes hacer registros desde esta app con los botones de abajo.',
    },
    punchLog: {
      noPunchActivity: 'Sin registros',
      punchLogOffClockTitle: 'Ver registros pasados',
      punchLogOffClockMessage: 'Para ver tus registros pasados debes estar en turno',
    },
    punchAdjustReasons: {
      invalid: 'El motivo no es válido',
    },
    widget: {
      clockStatusText: 'Estado actual',
      unavailableText: 'No disponible',
      disabledText: 'Activa tu reloj checador',
      updateSettingText: 'Actualizar configuración',
      noNetworkConnection: 'Para activar tu reloj checador en esta app debes tener conexión a Internet',
      permissionsDeclined:
        'Para activar tu reloj checador en esta app debes permitir las notificaciones y activar tu ubicación en este dispositivo',
      locationDeclined:
        'Para activar tu reloj checador en esta app debes activar tu ubicación en este dispositivo',
      notificationDeclined:
        'Para activar tu reloj checador en esta app debes permitir las notificaciones en este dispositivo',
      unknownStatus: 'No se pudo determinar si estás en turno.',
      statusRequestFailure: 'Es posible que tu estado no esté actualizado',
    },
    unknown: {
      overnight: 'Nocturno',
      sorry: 'Lo sentimos',
    },
  },
  tor: {
    torTitle: 'Solicitudes de tiempo libre',
    widgetIcon: 'Solicitudes de tiempo libre',
    inboxError: 'Lo sentimos, no pudimos obtener los detalles de la notificación',
    newTor: 'Solicitar tiempo libre',
    torSubmissionScreen: {
      reasons: {
        '1006': 'Actividades escolares',
        '1007': 'Procedimientos legales',
        '1008': 'Obligaciones familiares',
        '1009': 'Donación',
        '1011': 'Otro',
        '1016': 'Cita médica u otra cita',
        '1017': 'Personal',
        '1018': 'Enfermedad',
        '1019': 'Cuidado familiar',
        '1020': 'Vacaciones',
        '1021': 'Día festivo',
      },
      types: {
        pto: 'Tiempo libre pagado (PTO)',
        ppto: 'Tiempo libre pagado protegido (PPTO)',
        uto: 'Tiempo libre sin pago',
      },
    },
  },
  dateAndTimes: {
    week: 'Semana',
    satCaps: 'SÁB',
    sunCaps: 'DOM',
    monCaps: 'LUN',
    tueCaps: 'MAR',
    wedCaps: 'MIÉ',
    thuCaps: 'JUE',
    friCaps: 'VIE',
    saturday: 'sábado',
    sunday: 'domingo',
    monday: 'lunes',
    tuesday: 'martes',
    wednesday: 'miércoles',
    thursday: 'jueves',
    friday: 'viernes',
    january: 'enero',
    february: 'febrero',
    march: 'marzo',
    april: 'abril',
    may: 'mayo',
    june: 'junio',
    july: 'julio',
    august: 'agosto',
    september: 'septiembre',
    october: 'octubre',
    november: 'noviembre',
    december: 'diciembre',
    secondsSmall: 's',
    hourSmall: 'h',
    hoursBig: 'horas',
    minutesBig: 'minutos',
  },
  buttons: {
    primaryButtonText: 'Confirmar',
    secondaryButtonText: 'Cambiar hora',
    atText: 'a las',
    cancelText: 'Cancelar',
    titleText: 'Cambiar hora',
    confirmText: 'Listo',
    viewTimeClock: 'Ver reloj checador',
    addTimeText: 'Agregar hora',
    editButton: 'Editar',
    back: 'Atrás',
    close: 'Cerrar',
    refresh: 'Actualizar',
  },
  modalMessages: {
    defaultModalMessage: {
      headerText: '',
      bodyText1: '',
      bodyText2: '',
      buttonText: '',
    },
    missingMealStart: {
      headerText: 'Te falta la hora de inicio de tu comida',
      bodyText1: '¿Quieres registrarla ahora?',
      buttonText: 'Iniciar comida',
    },
    torRequestOverride: {
      headerText: 'Reemplazar solicitud',
      bodyText1: 'Elegiste al menos un día que ya tiene una solicitud de tiempo libre. ',
      bodyText2:
        'Si envías una nueva solicitud para estos días, reemplazará a las actuales. ¿Quieres continuar?',
      buttonText: 'Continuar',
      buttonText2: 'Elegir otras fechas',
    },
    missingMealEnd: {
      headerText: 'Te falta la hora de fin de tu comida',
      bodyText1: '¿Quieres registrarla ahora?',
      buttonText: 'Terminar comida',
    },
    systemError: {
      headerText: 'Error del sistema',
      bodyText1: connectivityText,
    },
    punchSendFailure: {
      headerText: 'No se pudo enviar el registro',
      bodyText1: connectivityText,
    },
    genericError: {
      headerText: 'Ocurrió un error',
      bodyText1: connectivityText,
    },
    missingQinClocking: {
      headerText: 'No se hizo el registro. Falta el QIN',
      bodyText1: connectivityText,
    },
    missingStoreNumberClocking: {
      headerText: 'No se hizo el registro. Falta el número de tienda',
      bodyText1: connectivityText,
    },
    missingPunchTypeClocking: {
      headerText: 'No se hizo el registro. Falta el tipo de registro',
      bodyText1: connectivityText,
    },
    missingPunchTimeClocking: {
      headerText: 'No se hizo el registro. Falta la hora del registro',
      bodyText1: connectivityText,
    },
    missingBusinessUnitClocking: {
      headerText: 'No se hizo el registro. Falta la unidad de negocio',
      bodyText1: connectivityText,
    },
    proximityError: {
      headerText: 'Estás lejos de tu tienda',
      bodyText1: 'Debes estar cerca de la tienda para hacer tus registros. Inténtalo de nuevo.',
    },
    locationServicesError: {
      headerText: 'Error de los servicios de ubicación',
      bodyText1:
        'La app tuvo un problema al comunicarse con los servicios de ubicación. Inténtalo de nuevo.\nSi el problema continúa, usa la aplicación Time Clock (TCA) o un reloj checador de la tienda.',
    },
    locationUserDeclineError: {
      headerText: 'Activa la ubicación',
      bodyText1: 'Ve a la configuración de Me@Korvani en tu dispositivo y activa los servicios de ubicación.',
    },
    locationMockedError: {
      headerText: 'Se detectó software que falsea la ubicación',
      bodyText1: 'Desactiva ese software para usar el reloj checador',
    },
    timeZoneError: {
      headerText: 'No se pudo obtener la zona horaria',
      bodyText1: connectivityText,
    },
    sameMinuteError: {
      headerText: 'Aviso',
      bodyText1: 'El registro no puede ser en el mismo minuto que el anterior.',
    },
    futurePunchError: {
      headerText: 'Aviso',
      bodyText1: 'El registro no puede ser en el futuro.',
    },
    previousPunchError: {
      headerText: 'Error en el orden de los registros',
      bodyText1: 'El registro debe ser posterior al anterior.',
    },
    missingPunches: {
      headerText: 'Te faltan registros',
      bodyText1:
        'Te faltan uno o más registros. Ve a tus registros pasados para agregarlos. Si no puedes agregarlos, habla con tu gerente.',
    },
    clockServiceUnavailable: {
      headerText: 'Aviso del servicio de registro',
      bodyText1: 'Inténtalo de nuevo.',
    },
    minorNoSchedule: {
      headerText: 'Revisa tu horario',
      bodyText1: 'No tienes turno en los próximos 5 minutos o no tienes turno hoy.',
    },
    minorFiveMinutes: {
      headerText: 'Revisa tu horario',
      bodyText1: 'No se encontró un turno en los próximos 5 minutos.',
    },
    scheduleCheck: {
      headerText: 'Revisa tu horario',
      bodyText1:
        'No tienes turno en los próximos 15 minutos o no tienes turno hoy. ¿Quieres iniciar tu turno?',
      buttonText: 'Iniciar turno',
    },
    clockOutLockOut: {
      headerText: 'No se hizo el registro',
      bodyText1: 'Debes esperar',
      bodyText2: 'minuto(s) más para volver a iniciar tu turno',
    },
    mealConstraint: {
      headerText: 'No se hizo el registro',
      bodyText1: 'Debes esperar',
      bodyText2: 'minuto(s) más para terminar tu comida',
    },
    noKorvaniTime: {
      headerText: 'No se pudo obtener la hora Korvani',
      bodyText1: connectivityText,
    },
    salariedAssociateRestriction: {
      headerText: 'No se puede solicitar',
      bodyText1:
        'Los asociados asalariados no pueden usar este sistema para solicitar tiempo libre. Esta función es solo para asociados por hora.',
    },
  },
  general: {
    error: 'Algo salió mal, inténtalo de nuevo más tarde',
  },
};

/**
 * The index imports the module as a whole with import('./es-MX'), and this default is its one
 * export. Turning it into a named export would change what that loader receives.
 */
export default esMX;
