/*
 * Wraps a screen's content with the header, the search dialog and the hardware scanner. Both kinds
 * of input leave through callbacks, so the screen decides what a code means.
 */
import { useSelector } from '@velmora/global-store';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { USER_INPUT } from '../constants/codes';
import { Colors, Header, type HeaderProps, SearchHeaderModal } from '../kit';
import type { ScanListener } from '../scanner';
import { connectivitySelector, isImpersonatedSelector } from '../state/shellSelectors';
import { useHardwareScans } from './scanning';

interface PageProps extends HeaderProps {
  /**
   * The second argument is the fixed USER_INPUT code from this component, which marks the text as
   * typed and not scanned.
   */
  readonly onTypedSearch: (upc: string, barcodeType: string) => void;
  readonly onHardwareScan: ScanListener;
  readonly children: ReactNode;
}

/** What every screen has: the header, the typed search and the hardware scanner. */
export function Page({ onTypedSearch, onHardwareScan, children, ...header }: PageProps) {
  const isImpersonated = useSelector(isImpersonatedSelector);
  const connectivity = useSelector(connectivitySelector);
  const [searchVisible, setSearchVisible] = useState(false);

  useHardwareScans(scan => {
    // The dialog closes first, or it would stay open over whatever the scan brings up.
    setSearchVisible(false);
    onHardwareScan(scan);
  });

  // The screen's header props are spread first, so the search, impersonation and connectivity
  // props set here win over them.
  return (
    <View style={styles.page}>
      <Header
        {...header}
        enableSearch
        onSearch={setSearchVisible}
        isImpersonated={isImpersonated}
        connectivity={connectivity}
      />
      <View style={styles.body}>{children}</View>
      <SearchHeaderModal
        searchVisible={searchVisible}
        setSearchVisible={setSearchVisible}
        onSearchSubmit={text => onTypedSearch(text, USER_INPUT)}
      />
    </View>
  );
}

/**
 * The body clips its content. Without that, the item screen's small card, which waits 200 above
 * its place, would show over the header.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.disabledBgGrey },
  body: { flex: 1, overflow: 'hidden' },
});
