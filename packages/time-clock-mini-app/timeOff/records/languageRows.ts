/*
 * Builds the translation rows from the status and type records themselves, one for each record and
 * language, with running numbers. Both builders share `translation` for the common fields and the
 * French texts, and lay the exceptions over the regular pattern. Row numbers follow from the order
 * and count of the records passed in, so a changed input also shifts the rows on which the
 * misspellings land.
 */
import type { LookupNode } from '../../services/linkedFormats';

// The status and type tables end in the service's translations, a row for each record and language.
// No lookup matches one: the app shows its own texts.

const LANGUAGES = [1, 2, 18, 19, 20, 21, 22];
const FRENCH = 2;

const FRENCH_TEXTS: Readonly<Record<string, string | undefined>> = {
  NOT_WORKED: 'NON_TRAVAILLÉ',
  PENDING: 'EN_SUSPENS',
  APPROVED: 'APPROUVÉ',
  REJECTED: 'REFUSÉ',
  CANCELLED: 'ANNULÉE',
  CANCELLED_AFTER_APPROVED: 'ANNULÉE_APRES_APPROUVÉ',
  TOR_CAN_VACATION: 'Vacance',
  TOR_CAN_PERSONAL: 'Journée personnelle',
  TOR_CAN_SICK: 'Malade',
  TOR_CAN_STD: 'Invalidité de courte durée',
  TOR_CAN_LIFESTYLE: 'Semaine style de vie',
  TOR_CAN_LOA: 'Congé autorisé',
  TOR_CAN_JURY_DUTY: 'Fonction de juré',
  TOR_CAN_UNPAID: 'Congé non payé',
  TOR_CAN_BEREAVEMENT: 'Deuil',
};

const PADDED = { zqltvDataName: 'PENDING ', zqltvDataDesc: 'PENDING ' };

/** By row number, as they stand in the service. */
const MISSPELLINGS: Readonly<Record<number, object | undefined>> = {
  18480: PADDED,
  18483: { zqltvDataDesc: 'CANCELLE' },
  18484: { zqltvDataName: 'CANCELLED_AFTER_APPROVE' },
  18486: { zqltvDataName: 'PENDING ' },
  18492: PADDED,
  18498: PADDED,
  18504: PADDED,
};

/**
 * An empty list gives a type no rows at all; a type not named here gets all the languages.
 */
const FEWER_LANGUAGES: Readonly<Record<string, readonly number[] | undefined>> = {
  TS_EXCEPTION: [],
  TS_EXCEPTION_OVR: [],
  TOR_PTO_SAFETY: [1],
};

const FIRST_STATUS_ROW = 18479;
const FIRST_TYPE_ROW = 13202;

/**
 * French replaces the description only, never the name, and a name without a French text keeps the
 * description given.
 */
const translation = (record: LookupNode, language: number, name = '', description = name) => ({
  zql: `zql:${language}`,
  zqltvData: record['@id'],
  zqltvDataName: name,
  zqltvDataDesc: (language === FRENCH && FRENCH_TEXTS[name]) || description,
  clientId: 1,
});

/** Listed status by status, but numbered language by language. */
export const statusLanguageRows = (statuses: readonly LookupNode[]): LookupNode[] =>
  statuses.flatMap((status, statusIndex) =>
    LANGUAGES.map((language, languageIndex) => {
      // With 6 statuses, the second status in the third language gets 18479 + 2 * 6 + 1 = 18492,
      // one of the padded rows.
      const number = FIRST_STATUS_ROW + languageIndex * statuses.length + statusIndex;
      // The misspellings come last so that they win over the regular fields. Row 18486 replaces
      // just the name, so its French description stays.
      return {
        '@id': `zqltv:${number}`,
        zqlt: 'zqlt:10012',
        ...translation(status, language, status.timeoffStatusDesc),
        ...MISSPELLINGS[number],
      };
    }),
  );

/**
 * Numbered after flattening, so a type with fewer languages leaves no gap. Unlike the statuses,
 * the numbers run type by type: after a first type with seven rows the second starts at 13209.
 */
export const typeLanguageRows = (types: readonly LookupNode[]): LookupNode[] =>
  types
    .flatMap(type =>
      (FEWER_LANGUAGES[type.tofftypName ?? ''] ?? LANGUAGES).map(language =>
        translation(type, language, type.tofftypName, type.tofftypDesc),
      ),
    )
    .map((row, index) => ({ '@id': `zqltv:${FIRST_TYPE_ROW + index}`, zqlt: 'zqlt:10001', ...row }));
