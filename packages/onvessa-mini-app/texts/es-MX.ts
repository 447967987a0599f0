import type { SameKeys } from '@velmora/texts';
import type { enUS } from './en-US';

const esMX: SameKeys<typeof enUS> = {
  navigation: {
    benefitsHeaderTitle: 'Beneficios',
    ourHistoryHeaderTitle: 'Nuestra Historia',
    cultureHeaderTitle: 'Cultura y Valores',
    whatToWearHeaderTitle: 'Qué ponerse',
    whatToBringHeaderTitle: 'Qué Llevar El Día 1',
    feedBackHeaderTitle: 'Opinion',
    profileHeaderTitle: 'Mi Perfil',
    customizeGear: 'Personalizar',
    faqHeaderTitle: 'Preguntas Frecuentes',
    tipsDay1Title: 'Consejos Utiles de Asociados',
    exploreTitle: 'Explorar',
    covidTitle: 'COVID-19: preguntas sobre vacunas + mascarillas',
  },
  home: {
    welcome: 'Bienvenidos',
    back: 'atrás',
    applyNow: 'Aplica ya',
    whyKorvani: '¿Por qué empezar en Korvani?',
    makeImpact: 'Cómo generamos impacto',
    chooseLangTitle: 'Elige tu idioma preferido',
    futureOfRetail:
      'Empezamos llevando la tienda a quienes no tenían una cerca. Hoy lo hacemos con pedidos para recoger, entregas a domicilio y herramientas que facilitan cada turno.',
    opportunityDesc:
      'No necesitas experiencia para empezar: te capacitamos en horario pagado y, cuando se abre un puesto de liderazgo, buscamos primero en nuestros equipos.',
    benefitsDesc:
      'Cobertura médica, tiempo libre pagado y ayuda para ahorrar, para que cuides de ti y de quienes cuentan contigo.',
    historyDesc:
      'Nuestra primera tienda tenía cuatro ruedas, dos hermanas y una lista de lo que más le gustaba a cada cliente de la ruta.',
    cultureValues:
      'Cuatro promesas guían cómo tratamos a nuestros clientes y compañeros, en cada turno y en cada tienda.',
    cultureValuesTitle: 'Cultura y valores',
    ourHistoryTitle: 'Nuestra historia',
    benefitsTitle: 'Beneficios',
  },
  profileData: {
    id: '1',
    contactInfo: 'Información del contacto',
    errorMessage:
      'No pudimos obtener la ubicación de la tienda. Intentaremos nuevamente después de que cierres la aplicación.',
    phoneNumber: 'Número de teléfono',
    email: 'Correo electrónico',
    roleTitle: 'Mi rol',
    paytext: 'Tarifa de pago',
    siteText: 'Mi sitio de trabajo',
    storeNumber: 'Supercentro#',
    contactNumber: 'Número de contacto',
    name: 'Nombre completo',
    label1: 'Tu nombre preferido',
    label2: 'Ingresa el nombre que deseas que se muestre en esta aplicación',
    placeholder: 'Ingresar nombre preferido',
    buttonlabel: 'Guardar',
    errorProfileName: "El nombre preferido solo acepta A-Z, guión (-) o apóstrofo (')",
    apiError: 'Estamos teniendo dificultades técnicas.\nInténtalo de nuevo',
    save: 'Guardado',
    error: 'Respuesta requerida',
  },
  outbox: {
    feedback: 'tus comentarios',
    gear: 'tu nombre y talla de chaleco',
    language: 'tu idioma',
  },
  common: {
    language: 'Idioma: {{code}}',
    editName: 'Cambiar tu nombre preferido',
    pageFailed: 'No se pudo cargar esta página. Revisa tu conexión.',
    tryAgain: 'Intentar de nuevo',
    sessionEnded: 'Tu sesión terminó. Vuelve a iniciar sesión.',
    signInFailed:
      'No pudimos abrir tu guía, así que cerramos tu sesión. Vuelve a iniciar sesión en un momento.',
  },
};

export default esMX;
