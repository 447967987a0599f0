/*
 * Tells the user why an item's basic information couldn't be shown, and offers another try where
 * one may help. The error is first sorted into one of four types, and the type then picks the
 * picture, the text and whether the link may appear. Pressing the link hands the same identifier
 * back to the caller, which does the search itself.
 */
import type { SeError } from '@velmora/platform/http';
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { StyleSheet, Text, View } from 'react-native';
import { ITEM_BASIC_INFO_ERROR_TEXTS as ERRORS, TEXTS } from '../constants/texts';
import {
  BarcodeErrorPicture,
  NetworkIssuesPicture,
  TechnicalIssuePicture,
  UnknownItemPicture,
} from '../images/errorPictures';
import { isItemNotFound, isUnsupportedBarcode } from '../services/serviceError';
import { regular } from './typography';

/**
 * The keys are also the return type of errorTypeOf, so a type can't be returned there without an
 * entry here.
 */
const ERROR_TYPES = {
  NetworkError: { Picture: NetworkIssuesPicture, errorText: ERRORS.NETWORK_ERROR_TEXT, showTryAgain: true },
  ItemNotFound: {
    Picture: UnknownItemPicture,
    errorText: ERRORS.UNKNOWN_ITEM_ERROR_TEXT,
    showTryAgain: false,
  },
  InvalidBarcodeScanned: {
    Picture: BarcodeErrorPicture,
    errorText: ERRORS.BARCODE_ERROR_TEXT,
    showTryAgain: false,
  },
  TechnicalIssues: {
    Picture: TechnicalIssuePicture,
    errorText: ERRORS.TECHNICAL_ISSUES_TEXT,
    showTryAgain: true,
  },
};

/**
 * The order decides: a client error counts as a network error before the other two checks are
 * asked, and what none of them claims ends as TechnicalIssues.
 */
function errorTypeOf(error: SeError): keyof typeof ERROR_TYPES {
  if (error.isClientError) return 'NetworkError';
  if (isItemNotFound(error)) return 'ItemNotFound';
  return isUnsupportedBarcode(error) ? 'InvalidBarcodeScanned' : 'TechnicalIssues';
}

interface ItemBasicInfoErrorCardProps {
  readonly error: SeError;
  /**
   * When empty there is nothing to search for again, so the link stays hidden even for a type that
   * allows it.
   */
  readonly itemIdentifier: string;
  readonly newSearch: (identifier: string) => void;
  readonly testID?: string;
}

export function ItemBasicInfoErrorCard({
  error,
  itemIdentifier,
  newSearch,
  testID = 'item-basic-info-error-card',
}: ItemBasicInfoErrorCardProps) {
  const { Picture, errorText, showTryAgain } = ERROR_TYPES[errorTypeOf(error)];
  return (
    <View testID={testID} style={styles.card}>
      <Picture />
      <Text role="alert" style={styles.text}>
        {errorText}
      </Text>
      {showTryAgain && itemIdentifier !== '' && (
        <LinkButton textProps={{ style: styles.link }} onPress={() => newSearch(itemIdentifier)}>
          {TEXTS.TRY_AGAIN}
        </LinkButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 24, paddingTop: '15%', paddingHorizontal: 16 },
  text: { ...regular(16, 24), textAlign: 'center' },
  link: { fontSize: 18 },
});
