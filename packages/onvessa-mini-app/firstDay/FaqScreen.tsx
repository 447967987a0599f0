/*
 * Shows the frequent questions as a list of collapsible answers, of which at most one is open. The
 * content getter supplies the entries, the screen keeps the id of the open one, and each
 * `Collapse` derives its `expanded` from that id and reports back through `toggle`.
 */
import { navigate } from '@velmora/shared-navigation';
import { Collapse } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Bullets, Page, Paragraph } from '../components/layout';
import { getFaqDataJson } from '../content/faq';
import { useContent } from '../content/useContent';
import { logEvent } from '../services/reporting';

export function FaqScreen() {
  const { Data } = useContent(getFaqDataJson);
  // Starts as `undefined`, which matches no entry, so all answers begin closed. Keeping one id
  // instead of a flag per entry makes opening one close the other.
  const [openId, setOpenId] = useState<number>();

  function toggle(id: number, place: number, expanded: boolean) {
    // Logged places count from 1, test ids from 0: opening the first entry logs
    // `faq_section_1_expanded`, though its button is `faq_button0`.
    logEvent(`faq_section_${place + 1}_${expanded ? 'expanded' : 'collapsed'}`);
    setOpenId(expanded ? id : undefined);
  }

  return (
    <Page>
      {Data.map(({ id, title, details, hyperlinkDetails, dot, subDetails = [] }, place) => (
        <Collapse
          key={id}
          testID={`faq_button${place}`}
          title={title}
          dividerBottom
          expanded={id === openId}
          onToggle={expanded => toggle(id, place, expanded)}
        >
          <View style={styles.answer}>
            <Paragraph>
              {details}
              {hyperlinkDetails && (
                <Text role="link" style={styles.link} onPress={() => navigate('onvessaCandidateProfile')}>
                  {hyperlinkDetails}
                </Text>
              )}
              {dot}
            </Paragraph>
            <Bullets items={subDetails} />
          </View>
        </Collapse>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  answer: { gap: 8 },
  link: { textDecorationLine: 'underline' },
});
