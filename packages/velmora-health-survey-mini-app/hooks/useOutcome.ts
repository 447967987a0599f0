import { useSelector } from '@velmora/global-store';
import { useToday } from '@velmora/wfm-ui/dates';
import { getRiskAssessment } from '../state/assessment';
import { getOutcome } from '../state/status';

/** A pass that is on the screen at midnight expires there. */
export const useOutcome = (isV2: boolean) => getOutcome(useSelector(getRiskAssessment), isV2, useToday());
