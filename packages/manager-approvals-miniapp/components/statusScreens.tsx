/*
 * Draws the full pages for an empty, forbidden, failed or loading state. The first three hand a
 * picture, a header and lines of text to one shared layout, which adds pull to refresh; the
 * loading page is a bare spinner without it. The caller owns the refresh state and passes it in.
 */
import { RefreshControl } from '@velmora/ui-components/refreshControl';
import { PrimaryButton, Spinner, Subheader, Title3, WarningIcon } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Images } from '../images';
import { useTexts } from '../texts';

// What every level shows in place of its list.

export interface Refreshable {
  /** A pull is being answered. */
  readonly refreshing: boolean;
  /**
   * Called on a pull; the caller has to set refreshing back to false once the answer is there, or
   * the indicator stays.
   */
  readonly onRefresh: () => void;
}

interface PageProps extends Refreshable {
  readonly picture: ReactNode;
  readonly header: string;
  readonly lines: readonly string[];
  readonly children?: ReactNode;
}

/**
 * The page is a ScrollView even where its content fits, since the pull gesture needs something
 * that scrolls. Lines serve as their own keys, so two lines of one page must differ.
 */
const StatusPage = ({ picture, header, lines, children, refreshing, onRefresh }: PageProps) => (
  <ScrollView
    contentContainerStyle={styles.page}
    refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
  >
    {picture}
    <Title3 role="heading" style={[styles.text, styles.header]}>
      {header}
    </Title3>
    {lines.map(line => (
      <Subheader key={line} style={styles.text}>
        {line}
      </Subheader>
    ))}
    {children}
  </ScrollView>
);

/**
 * React Native gives a bundled picture as a number. The picture is hidden from screen readers, as
 * the header and lines already say what it means.
 */
const illustration = (image: number) => <Image source={image} style={styles.picture} aria-hidden />;

export function NoApporvalsScreen(props: Refreshable) {
  const t = useTexts();
  return (
    <StatusPage
      {...props}
      picture={illustration(Images.InboxIllustration)}
      header={t('noApprovals.noApprovalsHeader')}
      lines={[t('noApprovals.noApprovals')]}
    />
  );
}

export function NotAuthorizedScreen(props: Refreshable) {
  const t = useTexts();
  return (
    <StatusPage
      {...props}
      picture={illustration(Images.NotAuthorized)}
      header={t('notAuthorized.notAuthorizedHeader')}
      lines={[t('notAuthorized.notAuthorized')]}
    />
  );
}

/**
 * onRetry is taken out of the props before they are spread, because it belongs to the button and
 * not to the page.
 */
export function ErrorScreen({ onRetry, ...props }: Refreshable & { readonly onRetry: () => void }) {
  const t = useTexts();
  return (
    <StatusPage
      {...props}
      picture={<WarningIcon size={24} />}
      header={t('error.errorHeader')}
      lines={[t('error.fixingIt'), t('error.checkBackLater')]}
    >
      <PrimaryButton style={styles.button} onPress={onRetry}>
        {t('error.refresh')}
      </PrimaryButton>
    </StatusPage>
  );
}

export const LoadingScreen = () => (
  <View style={styles.page}>
    <Spinner />
  </View>
);

/**
 * flexGrow lets the page fill the height of the screen, which centres short content, and still
 * grow past it when the text is long.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 40,
    paddingVertical: 24,
  },
  picture: { width: 240, height: 200 },
  header: { marginTop: 16 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'center', marginTop: 16 },
});
