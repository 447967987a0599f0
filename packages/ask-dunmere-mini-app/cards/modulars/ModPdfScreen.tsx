/*
 * Displays the PDF of one modular and offers a print button in the header. The address comes from
 * the route configuration and the request headers from VelmoraApi; together they form the source
 * given to PdfViewer. Errors from the address, the headers or the viewer all end in fail, which
 * logs them and switches to a message with a retry. SentToast follows the print state in the
 * store, since printing is started on another screen that closes at once.
 */
import { useSelector } from '@velmora/global-store';
import { PdfViewer } from '@velmora/platform/pdf';
import { navigate } from '@velmora/shared-navigation';
import { useAsync } from '@velmora/ui-components/useAsync';
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Empty } from '../../components/Empty';
import { Icon } from '../../components/Icon';
import { IconButton } from '../../components/IconButton';
import { Toast } from '../../components/Toast';
import { useTitle } from '../../hooks/useTitle';
import type { ScreenProps } from '../../routes';
import { logGeneralError } from '../../services/reporting';
import { VelmoraApi } from '../../services/VelmoraApi';
import { ModPrintSelectors } from '../../state/modular';
import { NetworkSelectors } from '../../state/network';
import { Colors, layout, Metrics } from '../../theme';
import { categoryTitle } from './ModularDetailItem';

const PrinterHeaderButton = ({ onPress }: { onPress(): void }) => (
  <IconButton
    testID="PrintModPdfBtn"
    icon="PrinterIcon"
    accessibilityLabel="Print"
    style={styles.printer}
    onPress={onPress}
  />
);

/** For each print that is sent from here. A failure takes it away at once, and is told by the notice above all screens. */
function SentToast() {
  const isSending = useSelector(ModPrintSelectors.getSendingPrintModImage);
  // Compares with false itself, so a result that is still undefined or null does not hide the
  // toast.
  const hasFailed = useSelector(ModPrintSelectors.getPrintModImageSuccess) === false;
  const [{ prints, wasSending }, setSeen] = useState({ prints: 0, wasSending: isSending });
  // State is set during rendering to catch the change of isSending. A first print raises prints
  // from 0 to 1, its end adds 0, and a second raises it to 2. As prints is the toast's key, each
  // new print mounts a fresh toast. The comparison is needed, or rendering would never settle.
  if (isSending !== wasSending) setSeen({ prints: prints + Number(isSending), wasSending: isSending });
  // Devices without a bottom inset report 0, which falls back to the margin.
  const bottom = useSafeAreaInsets().bottom || Metrics.margins.large;

  return (
    prints > 0 &&
    !hasFailed && <Toast key={prints} text="Documents sent to printer" dismissText="" style={{ bottom }} />
  );
}

export function ModPdfScreen({ navigation, route: { params } }: ScreenProps<'ModPdfScreen'>) {
  const { planogramId } = params;
  const stream = useSelector(NetworkSelectors.getRouteConfig)['assistant/stream'];
  const { width, height } = useWindowDimensions();
  // Undefined means still loading, and the spinner shows for as long as that lasts.
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();
  useTitle(categoryTitle(params));

  // A layout effect sets the button before the screen is painted, so the header does not appear
  // without it first.
  useLayoutEffect(() => {
    const print = () => navigate('ModPdfPrintScreen', { planogramId });
    navigation.setOptions({ headerRight: () => <PrinterHeaderButton onPress={print} /> });
  }, [navigation, planogramId]);

  function fail(error: unknown) {
    logGeneralError('Modular PDF error', error);
    setOutcome('failed');
  }

  const {
    fetching,
    result: source,
    reload,
  } = useAsync(async () => {
    // Clears an earlier failure, so a retry takes the message away and brings the spinner back.
    setOutcome(undefined);
    // Returns undefined, which leaves source empty and the viewer unmounted.
    if (!stream) return void fail(new Error('The route "assistant/stream" is not known'));
    const query = `planogramId=${encodeURIComponent(planogramId)}&type=modPdf&modType=ImageMod`;
    // As second argument of then, fail receives a rejection of getHeaders and turns it into an
    // undefined result, so the promise itself does not reject.
    return VelmoraApi.getHeaders().then(headers => ({ uri: `${stream}?${query}`, headers }), fail);
  });

  // The viewer has to be mounted under the spinner, as its own onLoad is what ends the loading
  // state. During a reload, fetching takes it away, so an old source is not shown.
  return (
    <View style={layout.fill}>
      {outcome === 'failed' ? (
        <View style={styles.failure}>
          <Icon icon="InfoCircleIcon" color={Colors.blue003} />
          <Empty fetchingError errorMsg="There was an error getting the modular PDF." onRetry={reload} />
        </View>
      ) : null}
      {source && !fetching && outcome !== 'failed' ? (
        <PdfViewer
          testID="ModPdf"
          source={source}
          title={categoryTitle(params)}
          horizontal={width > height}
          onLoad={() => setOutcome('loaded')}
          onError={fail}
        />
      ) : null}
      {!outcome && (
        <View style={[StyleSheet.absoluteFill, layout.centered]}>
          <Spinner color={Colors.gray74} />
        </View>
      )}
      <SentToast />
    </View>
  );
}

const styles = StyleSheet.create({
  printer: { marginRight: Metrics.margins.xsmall },
  failure: { alignItems: 'center', marginTop: Metrics.margins.listBottom },
});
