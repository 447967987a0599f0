import { Divider } from '@velmora/xnr-shared-components/Divider';
import { StyleSheet } from 'react-native';
import { Note } from '../components/Note';

/** The small print at the bottom of a card or a sheet whose inset is 16. */
export function SurveyFooter({ text }: { readonly text: string }) {
  if (!text) return null;
  return (
    <>
      <Divider block style={styles.edgeToEdge} />
      <Note>{text}</Note>
    </>
  );
}

const styles = StyleSheet.create({
  edgeToEdge: { marginHorizontal: -16, marginVertical: 0 },
});
