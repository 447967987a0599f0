/*
 * Lets a candidate choose a vest size and the name for the badge, checks both and saves them
 * together. Initial values come from the unsent draft first and the stored candidate second, and
 * later edits are passed back to the draft. `FormScreen` calls `save`, which either marks the
 * faults and returns nothing or goes on to `send`, whose boolean selects the message shown.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { Dropdown, SolidCard } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Block, Heading, Paragraph } from '../components/layout';
import { getCustomizeGearDataJson } from '../content/forms';
import { useContent } from '../content/useContent';
import { Images } from '../images';
import { logEvent } from '../services/reporting';
import { displayNameOf, getCandidateData } from '../state/candidate';
import { CustomizeGearActions, getCustomizeGearStatus } from '../state/saves';
import { updateCustomizeGearData } from '../workflows/saves';
import { FormScreen } from './FormScreen';
import { ClearableField, findNameFault, nameInput, toBadgeName } from './fields';
import { getUnsent, useKeepUnsent } from './unsent';

/** In the order of the content's `myVestSizes`. */
const SIZE_CODES = ['S', 'M', 'L', 'XL', '2XL', '3XL', '4XL', '5XL', '6XL'];

export function CustomizeGearScreen() {
  const content = useContent(getCustomizeGearDataJson);
  const dispatch = useDispatch();
  const candidate = useSelector(getCandidateData);
  const status = useSelector(getCustomizeGearStatus);
  // Destructuring defaults apply only to `undefined`, so a draft name that was emptied on purpose
  // stays empty instead of falling back to the candidate's name. A vest size of null gets past the
  // default as well, and the `??` below turns it into an empty string.
  const { vestSize = candidate.vestSize, preferredName = toBadgeName(displayNameOf(candidate)) } =
    getUnsent('gear');
  // Holds the size code, not the label, so the choice does not depend on the language. The
  // dropdown translates by position: 'M' is index 1 and shows as 'Medium' or 'Mediano', and a
  // chosen label takes the same way back. A code that is not in the list gives index -1, hence
  // `undefined`, and is shown as it stands.
  const [vest, setVest] = useState({ code: vestSize ?? '', isMissing: false });
  const [badge, setBadge] = useState({ name: preferredName, error: '' });
  useKeepUnsent('gear', { vestSize: vest.code, preferredName: badge.name });

  // Both fields are checked before returning, so both errors can show after one press. A faulty
  // name is cleared as its error appears; a good one is put back trimmed. With ' Ana ' and no
  // vest, the badge becomes 'Ana', the vest is marked missing and nothing is sent. Editing a field
  // clears its own error.
  function save() {
    logEvent('gear_save_btn_clicked');
    const name = badge.name.trim();
    const fault = findNameFault(name);
    setVest({ ...vest, isMissing: !vest.code });
    if (fault)
      setBadge({ name: '', error: fault === 'missing' ? content.errorMessage : content.errorBadgeName });
    else setBadge({ name, error: '' });
    return fault || !vest.code ? undefined : send(name);
  }

  // The status is reset after a success and after a failure alike, so the result has to be kept
  // first and returned: `FormScreen` learns it from this promise, not from the store.
  async function send(name: string) {
    const isSaved = await dispatch(updateCustomizeGearData(vest.code, name));
    dispatch(CustomizeGearActions.resetCustomizeGearData());
    return isSaved;
  }

  return (
    <FormScreen
      texts={{ button: content.buttonTitle, saved: content.save, failed: content.apiError }}
      isSaving={status === 'loading'}
      onSave={save}
    >
      <Block style={styles.cards}>
        <SolidCard contentInset="none" style={styles.card}>
          <View style={styles.row}>
            <View style={styles.texts}>
              <Heading>{content.myVest}</Heading>
              {/* Its line breaks fit only one width of screen. */}
              <Paragraph>{content.myVestDesc.replace(/ ?\n/g, ' ')}</Paragraph>
            </View>
            <Image source={Images.iconMyVest} style={styles.vest} />
          </View>
          <Dropdown
            label={content.size}
            placeholder={content.size}
            helperText={content.myVestHelpText}
            errorMessage={content.errorMessage}
            state={vest.isMissing && 'error'}
            values={content.myVestSizes}
            value={content.myVestSizes[SIZE_CODES.indexOf(vest.code)] ?? vest.code}
            onSelect={size =>
              setVest({ code: SIZE_CODES[content.myVestSizes.indexOf(size)] ?? size, isMissing: false })
            }
          />
        </SolidCard>
        <SolidCard contentInset="none" style={styles.card}>
          <View style={styles.row}>
            <View style={styles.texts}>
              <Heading>{content.myBadge}</Heading>
              <Paragraph>{content.myBadgeDesc}</Paragraph>
            </View>
            <Image source={Images.iconMyBadge} style={styles.badge} />
          </View>
          <ClearableField
            {...nameInput}
            placeholder={content.myBadgeName}
            value={badge.name}
            errorMessage={badge.error}
            onTextChange={name => setBadge({ name, error: '' })}
          />
        </SolidCard>
      </Block>
    </FormScreen>
  );
}

/**
 * The negative side margins let the vest image, 137 wide, take up 117 in its row, leaving more
 * room for the texts.
 */
const styles = StyleSheet.create({
  cards: { gap: 16 },
  card: { gap: 4, padding: 16, paddingBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, gap: 4 },
  vest: { width: 137, height: 119, marginHorizontal: -10 },
  badge: { width: 95, height: 69 },
});
