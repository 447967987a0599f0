import { StyleSheet } from 'react-native';
import { CardStack } from './cards';
import { ErrorCard } from './ErrorCard';

interface SectionMessageProps {
  readonly message?: string;
  readonly retry?: () => void;
}

/** What a section shows when its data failed to load, or when there is none. */
export const SectionMessage = ({ message, retry }: SectionMessageProps) => (
  <CardStack cardStyle={styles.card}>
    <ErrorCard isCircleWarning errorMessage={message} retry={retry} />
  </CardStack>
);

const styles = StyleSheet.create({ card: { marginBottom: 0 } });
