import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser, type PlainAction } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import type { HttpResponse } from '@velmora/platform/http';
import { changeDays, startOfDayIn } from '../../punchLog/rules/days';
import { showSavedChange } from '../../punchLog/workflows/loadMonth';
import { NO_CLIENT } from '../../punchLog/workflows/reports';
import { getPunchMicroserviceApi } from '../../services/apiMap';
import type { PmsApi } from '../../services/clients';
import { dayText } from '../../shared/dayText';
import {
  sendApiFailureError,
  sendApiSuccess,
  sendError,
  sendEvent,
  sendNonFatalLogs,
} from '../../shared/logging';
import { SHORT_MONTH_DAY } from '../../shared/timeFormats';
import { AttestationActions, AttestationSelectors } from '../../state/attestation';
import { ClockAppActions } from '../../state/clockApp';
import { modalMessages } from '../../state/modalMessages';
import { getValidQin } from '../../state/selectors';
import { TimeSelectors } from '../../state/time';
import { t } from '../../texts';

const API_FAILED = 'Attestation API failed';

interface AttestationCall {
  readonly name: 'confirm' | 'remove';
  readonly logField: string;
  readonly exceptionText: string;
  send(api: PmsApi, qin: string, dates: readonly string[], zone: string): Promise<HttpResponse<unknown>>;
  create(): PlainAction;
  success(status: number, body: unknown): PlainAction;
  failure(text: string, status?: number): PlainAction;
}

const CONFIRM: AttestationCall = {
  name: 'confirm',
  logField: 'dates',
  exceptionText: API_FAILED,
  send: (api, qin, dates, zone) => api.sendAttestationConfirmation(qin, dates, zone),
  create: AttestationActions.attestationConfirmReqCreate,
  success: AttestationActions.attestationConfirmReqSuccess,
  failure: AttestationActions.attestationConfirmReqFailure,
};

const REMOVE: AttestationCall = {
  name: 'remove',
  logField: 'date',
  exceptionText: 'Attestation remove API failed',
  send: (api, qin, [date = ''], zone) => api.sendRemoveAttestation(qin, date, zone),
  create: AttestationActions.removeAttestationReqCreate,
  success: AttestationActions.removeAttestationReqSuccess,
  failure: AttestationActions.removeAttestationReqFailure,
};

const updatePunchLogSummary =
  (days: readonly Moment[], isAttested: boolean): FunctionAction =>
  (dispatch, getState) => {
    const week = AttestationSelectors.getLastShiftAttestationDays(getState());
    if (week)
      dispatch(AttestationActions.setLastShiftAttestationDays(changeDays(week, days, { isAttested })));
    dispatch(showSavedChange(days, { isAttested }));
  };

/** Gives whether the service has taken it. Only while its sheet is open are the call's steps told in the state. */
const attest = (call: AttestationCall, days: readonly Moment[], isShown: () => boolean) =>
  forCurrentUser(async (dispatch, getState) => {
    const show = (step: PlainAction) => void (isShown() && dispatch(step));
    const fail = (text: string, status?: number) => {
      show(call.failure(text, status));
      return false;
    };
    const api = getPunchMicroserviceApi();
    const qin = getValidQin(getState());
    const zone = TimeSelectors.getTimeZone(getState());
    if (!api) return fail(NO_CLIENT);
    show(call.create());
    if (!qin || !zone) {
      dispatch(
        ClockAppActions.setModalMessage(qin ? modalMessages.timeZoneError : modalMessages.missingQinClocking),
      );
      return fail(API_FAILED);
    }

    const errorEvent = `att_${call.name}_error`;
    const payload = { [call.logField]: days.join() };
    try {
      const { status, data } = await call.send(
        api,
        qin,
        days.map(day => startOfDayIn(day, zone).toISOString()),
        zone,
      );
      if (status !== 200 || !data) {
        sendEvent(errorEvent, { message: status });
        sendError(errorEvent, {
          message: errorEvent,
          responseCode: status,
          errReason: { respCode: status, respMsg: errorEvent, payload },
        });
        return fail(API_FAILED, status);
      }
      dispatch(updatePunchLogSummary(days, call === CONFIRM));
      sendEvent(`att_${call.name}_success`, { message: `Attestation ${call.name} success` });
      sendApiSuccess(`att_${call.name}_success`, payload, status);
      if (call === CONFIRM) show(AttestationActions.setConfirmAttestationDays([]));
      show(call.success(status, data));
      return true;
    } catch (error) {
      const text = `Attestation ${call.name} API request failed for payload: ${JSON.stringify({ dates: days })}`;
      sendNonFatalLogs(text);
      sendEvent(errorEvent, { error: text });
      sendApiFailureError(errorEvent, error, text);
      return fail(call.exceptionText);
    }
  });

export const confirmAttestation = (days: readonly Moment[], isShown = () => true) =>
  attest(CONFIRM, days, isShown);
export const removeAttestation = (day: Moment, isShown = () => true) => attest(REMOVE, [day], isShown);

/**
 * Confirms days, and takes the confirmation of others back, all at once. Gives those that were taken. Whoever has left
 * the sheet by then is told of the others by the notice above all screens.
 */
export const attestDays = (ticked: readonly Moment[], unticked: readonly Moment[], isShown: () => boolean) =>
  forCurrentUser(async dispatch => {
    let confirmed: readonly Moment[] = [];
    let removed: readonly Moment[] = [];
    let failed = [...ticked, ...unticked];
    if (failed.length === 0) return { confirmed, removed, failed };

    await deliver({
      about: 'attestation',
      name: t('clocking.punchAttestation.yours'),
      async send() {
        const [isConfirmed, ...areRemoved] = await Promise.all([
          ticked.length === 0 || dispatch(confirmAttestation(ticked, isShown)),
          ...unticked.map(day => dispatch(removeAttestation(day, isShown))),
        ]);
        confirmed = isConfirmed ? ticked : [];
        removed = unticked.filter((_, index) => areRemoved[index]);
        failed = failed.filter(day => !confirmed.includes(day) && !removed.includes(day));
        if (failed.length > 0) throw new Error('Some days were not taken');
      },
      shownHere: isShown,
      tell: () =>
        t('clocking.punchAttestation.notSaved', {
          days: failed.map(day => dayText(day, SHORT_MONTH_DAY)).join('; '),
        }),
    });
    return { confirmed, removed, failed };
  });
