/*
 * Builds the fixed lists of reasons for punch edits and rejections from one table of rows. Each
 * row yields an edit reason and a rejection reason, and the edit reasons are then reused, with the
 * managers' ones after them, for edits to someone else's punches. All lists are built once on
 * load, so every caller gets the same object.
 */
import type { PunchEditReason, PunchEditReasons } from '../../services/punchLogFormats';

/**
 * The order counts: the last three are all plain numbers, so the compiler can't notice two that
 * are swapped.
 */
type Row = readonly [
  name: string,
  description: string,
  spanish: string,
  editId: number,
  editType: number,
  rejectId: number,
];

/** The same ten reasons serve for an edit and for a rejection, under other names and numbers. */
const OWN_REASONS: readonly Row[] = [
  ['PERF_CUST_SERVICE', 'Performed customer service', 'Realice ayuda al cliente', 11107, 10537, 11284],
  [
    'MISSING_PUNCH_/_PUNCH_CORRECTION',
    'Missing punch / punch correction',
    'Registro de tiempo faltante / corrección',
    11204,
    10577,
    11304,
  ],
  ['PTO_PPTO_CHANGES', 'PTO or PPTO changes', 'Cambios al PTO o PPTO - Solo en USA', 11185, 10577, 11285],
  [
    'MEAL_PUNCH_CORRECTION',
    'Meal punch correction',
    'Corrección del registro de comida',
    11187,
    10577,
    11305,
  ],
  [
    'CLOCK_OUT_PUNCH_CORRECTION',
    'Clock out punch correction',
    'Corrección del registro de salida',
    11205,
    10577,
    11286,
  ],
  [
    'CLOCK_IN_PUNCH_CORRECTION',
    'Clock in punch correction',
    'Corrección del registro de entrada',
    11186,
    10577,
    11287,
  ],
  [
    'TIMECLOCK_NOT_WORKING',
    'Timeclock not working',
    'El registro de turno no está funcionando',
    11108,
    10537,
    11288,
  ],
  ['BADGE_NOT_AVAILABLE', 'Badge not available', 'Tarjeta no disponible', 11110, 10537, 11306],
  ['HEALTH_SCREENING', 'Health Screening', 'Evaluación de salud', 11109, 10537, 11289],
  ['OTHER_LOCATION_D', 'Worked in another location', 'Trabaje en otra locación', 11206, 10577, 11307],
];

const REJECTION_TYPE = 10637;
/**
 * Matched against `rejectId`: this rejection gets an empty Spanish text, while the edit from the
 * same row, 11204, keeps its own.
 */
const UNTRANSLATED_REJECTION = 11304;

/**
 * Keys are complete names, used without a further prefix. These reasons have null for id and type,
 * so only the name tells them apart.
 */
const MANAGERS_REASONS = {
  ETARS_ASSOCIATE_TERMINATED: 'Associate Terminated',
  ETARS_LOA_ISSUE: 'LOA Issue',
  ETARS_NEW_HIRE: 'New Hire or Transfer Systems Issue',
  ETARS_SCHEDULE_CHANGE: 'Minor schedule change',
  ETARS_HEALTH_SCREENING_M: 'Health Screening',
  ETARS_PAYROLL_ADJUSTMENT: 'Payroll Support Adjustment',
};

const reason = (
  id: number | null,
  name: string,
  description: string,
  type: number | null,
  spanish?: string,
): PunchEditReason => ({
  toffrsn_id: id,
  toffrsn_name: name,
  toffrsn_desc: description,
  tofftyp_id: type,
  spanish_localization: spanish,
});

/**
 * The PTO row becomes id 11185, `ETARS_PTO_PPTO_CHANGES`, type 10577; as a rejection it is 11285,
 * `ETAREJ_PTO_PPTO_CHANGES`, type 10637.
 */
const editReasons = OWN_REASONS.map(([name, text, spanish, id, type]) =>
  reason(id, `ETARS_${name}`, text, type, spanish),
);

const LOCAL_REASONS: PunchEditReasons = {
  editReasons,
  rejectReasons: OWN_REASONS.map(([name, text, spanish, , , id]) =>
    reason(id, `ETAREJ_${name}`, text, REJECTION_TYPE, id === UNTRANSLATED_REJECTION ? '' : spanish),
  ),
  nonSelfEditReasons: [
    ...editReasons,
    ...Object.entries(MANAGERS_REASONS).map(([name, text]) => reason(null, name, text, null)),
  ],
};

/** The app's own copy of the service's table. */
export const getPunchEditReasons = () => LOCAL_REASONS;
