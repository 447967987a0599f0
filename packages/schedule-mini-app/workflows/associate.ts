import {
  type FunctionAction,
  forCurrentUser,
  getUser,
  getUserId,
  getUserSession,
  hasValidValue,
  NOT_FOUND,
  type SSOUser,
  useDispatch,
  useSelector,
} from '@velmora/global-store';
import { describeFailure } from '@velmora/logger';
import { storedJson } from '@velmora/platform/storage';
import { useEffect } from 'react';
import { DEFAULT_LANG, logger } from '../library/config';
import { canImpersonate } from '../library/operations';
import type { ScheduleAssociate } from '../library/records';
import { clearImpersonation, setImpersonation } from '../state/actions';
import { getAssociate } from '../state/selectors';

export const IMPERSONATION_DETAILS = 'IMPERSONATION_DETAILS';

interface Choice extends ScheduleAssociate {
  /** The user who chose. Another one on the device must not act for a stranger. */
  readonly chosenBy?: string;
}

const chosenAssociate = storedJson<Choice>(IMPERSONATION_DETAILS, {});

export const getSiteFromRedux = (user?: SSOUser | null) =>
  [user?.siteId, user?.workingSite].find(hasValidValue) ?? user?.siteId ?? '';

/** Nothing is loaded for an associate without a number or a store. */
export const isComplete = (
  associate: ScheduleAssociate,
): associate is ScheduleAssociate & { readonly qin: string; readonly site: string } =>
  hasValidValue(associate.qin) && hasValidValue(associate.site);

/** Nothing will ever load for them. Until `allowed` is set, it is not known whose schedule it is. */
export const hasNoSchedule = (associate: ScheduleAssociate) =>
  associate.allowed !== undefined && !isComplete(associate);

const recordOf = ({ qin, site, countryCode, langCode }: ScheduleAssociate, allowed: boolean) => ({
  qin: qin ?? '',
  site: site ?? '',
  countryCode: countryCode || 'US',
  langCode: langCode || DEFAULT_LANG,
  allowed,
});

export const ownRecord = (user: SSOUser) =>
  recordOf({ qin: user.qin, site: getSiteFromRedux(user), countryCode: user.countryCode }, false);

export const isHomeOfficeStaff = ({ domain, employeeType }: SSOUser) =>
  domain?.toUpperCase() === 'HOMEOFFICE' && (employeeType === 'S' || employeeType === NOT_FOUND);

let decidedSession: unknown;

/** Decides, once for each user, whose schedule is shown: their own, or one that they chose at the home office. */
export const decideAssociate = () =>
  forCurrentUser(async (dispatch, getState) => {
    const user = getUser(getState());
    const session = getUserSession(getState());
    if (!user || session === decidedSession || getAssociate(getState()).mock) return;
    decidedSession = session;

    const own = ownRecord(user);
    if (!isHomeOfficeStaff(user) || !(await canImpersonate())) {
      dispatch(setImpersonation({ ...own, mock: false }));
      return;
    }
    const chosen: Choice = await chosenAssociate.read().catch(() => own);
    const isTheirs = (chosen.chosenBy ?? user.userId) === user.userId && isComplete(chosen);
    dispatch(setImpersonation({ ...recordOf(isTheirs ? chosen : own, true), mock: false }));
  });

/** Turns to another associate; without one, to nobody. */
const chooseAssociate =
  (associate?: ScheduleAssociate): FunctionAction =>
  (dispatch, getState) => {
    if (!getAssociate(getState()).allowed) {
      logger.warn('An attempt was made to impersonate by someone that cannot impersonate', {});
      return;
    }
    const record = associate && recordOf(associate, true);
    const chosenBy = getUserId(getState());
    (record ? chosenAssociate.write({ ...record, chosenBy }) : chosenAssociate.remove()).catch(error =>
      logger.warn('The chosen associate could not be stored', describeFailure(error)),
    );
    dispatch(record ? setImpersonation({ ...record, mock: associate?.mock }) : clearImpersonation());
  };

/** The associate whose schedule is shown, and a function that chooses another. */
export function useImpersonation() {
  const dispatch = useDispatch();
  const user = useSelector(getUser);
  useEffect(() => {
    if (user) void dispatch(decideAssociate());
  }, [dispatch, user]);
  return [
    useSelector(getAssociate),
    (other?: ScheduleAssociate) => dispatch(chooseAssociate(other)),
  ] as const;
}
