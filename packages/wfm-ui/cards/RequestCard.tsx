/*
 * Draws a request as a card: its date and hours, its kind, its status and perhaps a link. How much
 * a record must contain depends on its status, which is checked before anything is drawn. A
 * cancelled or failed request gets by with less, and its card then leaves out the line of the
 * kind.
 */
import type { MomentInput } from '@velmora/dates';
import { useLanguage } from '@velmora/texts';
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { type Drawing, ImageIcon } from '@velmora/xnr-shared-components/icons';
import { shadowSmall } from '@velmora/xnr-shared-components/theme';
import { Body, Body2, Subheader2 } from '@velmora/xnr-shared-components/typography';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { formatDate } from '../dates/formatDate';
import { Colors, roles } from '../palette';
import type { RequestStatus } from '../requestStatus';

type Words = string | null;

/**
 * Every field may be missing, so a record can be passed on as it is; RequestCard decides whether
 * it is enough for a card.
 */
export interface RequestCardRecord {
  readonly requestDate?: MomentInput;
  readonly requestHours?: Words;
  readonly requestIcon?: Drawing | ImageSourcePropType | null;
  readonly requestType?: Words;
  readonly requestDescription?: Words;
  /** Swaps have a status of their own, "Pending". */
  readonly requestStatus?: RequestStatus | 'Pending' | null;
  readonly requestStatusText?: Words;
  /**
   * Printed as it stands, unlike `requestDate`, which is formatted in the user's language. It
   * follows the status text with no space added, so any separator has to be part of the texts.
   */
  readonly requestStatusDate?: Words;
  readonly requestStatusMessage?: Words;
  readonly buttonText?: Words;
}

interface Props {
  readonly request: RequestCardRecord;
  readonly onPress?: () => void;
}

/**
 * A status that is not listed, such as "Pending" or "cancelled", gets the charcoal gray of the
 * other texts.
 */
const STATUS_COLORS: Readonly<Record<string, string | undefined>> = {
  approved: roles.approved,
  rejected: Colors.RollbackRed,
};

/** An incomplete record renders nothing. */
export function RequestCard({ request, onPress }: Props) {
  const language = useLanguage();
  const { requestIcon, requestType, requestDescription, requestStatus, requestStatusText } = request;
  // Icon, type and description go together: if one is missing, none of them is shown.
  const hasKind = !!requestIcon && !!requestType && !!requestDescription;
  const neverTookEffect = requestStatus === 'cancelled' || requestStatus === 'failed';
  // Both dates are required whatever the status.
  if (!request.requestDate || !request.requestStatusDate) return null;
  // A "Pending" swap without an icon renders nothing, while a cancelled request without one still
  // gets its card, even if the status text is missing too.
  if (!neverTookEffect && !(hasKind && requestStatus && requestStatusText)) return null;

  const status = { color: STATUS_COLORS[requestStatus ?? ''] ?? Colors.CharcoalGray };
  // The optional parts at the end choose between an element and null. With a bare `&&`, an empty
  // string would itself become a child of the View, and React Native accepts text only inside a
  // Text.
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Subheader2 style={styles.fill}>
          {formatDate(request.requestDate, 'dddd, MMMM DD', language)}
        </Subheader2>
        <Subheader2>{request.requestHours}</Subheader2>
      </View>
      {hasKind && (
        <View style={[styles.line, styles.wrapping]}>
          <View style={[styles.line, styles.kind]}>
            <ImageIcon source={requestIcon} size={16} color={Colors.CharcoalGray} />
            <Body numberOfLines={1} style={styles.detail}>
              {requestType}
            </Body>
          </View>
          <Body style={styles.detail}>{requestDescription}</Body>
        </View>
      )}
      <Body style={status}>
        <Body2 style={status}>{requestStatusText}</Body2>
        {request.requestStatusDate}
      </Body>
      {request.requestStatusMessage ? <Body style={status}>{request.requestStatusMessage}</Body> : null}
      {request.buttonText && onPress ? (
        <LinkButton small hitSlop={12} style={styles.link} onPress={onPress}>
          {request.buttonText}
        </LinkButton>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...shadowSmall,
    width: '100%',
    gap: 8,
    padding: 16,
    borderRadius: 8,
    backgroundColor: Colors.White,
  },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  wrapping: { flexWrap: 'wrap', justifyContent: 'space-between' },
  fill: { flex: 1 },
  kind: { maxWidth: '100%' },
  detail: { flexShrink: 1, color: Colors.CharcoalGray },
  link: { alignSelf: 'flex-end' },
});
