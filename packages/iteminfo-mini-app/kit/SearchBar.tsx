/*
 * A search field with a back button. It holds the text itself, passes each accepted change to
 * onTextChange, and on submission hands the text to onSearchSubmit and then leaves the search. One
 * validity check guards both typing and submitting.
 */
import { FontIcon } from '@velmora/ui-components';
import { Input } from '@velmora/xnr-shared-components/Input';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TEXTS } from '../constants/texts';
import { TelemetryConstants, telemetryService } from '../services/telemetryService';
import { Colors } from './Colors';
import { regular } from './typography';

interface SearchBarProps {
  readonly searchType?: 'default' | 'numeric';
  /**
   * Read on the first render only; a later change of this prop doesn't reach the field.
   */
  readonly initialText?: string;
  readonly onTextChange?: (text: string) => void;
  /** Leaves the search. */
  readonly disableSearch?: () => void;
  readonly placeHolderText?: string;
  readonly placeHolderTextColorProp?: string;
  /**
   * Replaces the built-in check instead of adding to it, so with searchType "numeric" it has to
   * refuse letters itself. searchType then still picks the keyboard.
   */
  readonly customValidation?: (text: string) => boolean;
  readonly onSearchSubmit?: (text: string) => void;
}

export function SearchBar({
  searchType = 'default',
  initialText = '',
  onTextChange,
  disableSearch,
  placeHolderText = TEXTS.SEARCH_PLACEHOLDER,
  placeHolderTextColorProp = Colors.darkerGrey,
  customValidation,
  onSearchSubmit,
}: SearchBarProps) {
  const [text, setText] = useState(initialText);
  // Lets an empty text pass, as the user could otherwise not delete the last digit.
  const isValid = customValidation ?? ((entry: string) => searchType !== 'numeric' || /^\d*$/.test(entry));

  function change(entry: string) {
    // A refused entry is dropped whole: pasting "12a" into a numeric field leaves the former text
    // in place, and onTextChange isn't called.
    if (!isValid(entry)) return;
    setText(entry);
    onTextChange?.(entry);
  }

  function submit() {
    // Sent before the checks, so submissions that are empty or not valid are recorded as well.
    telemetryService.event(TelemetryConstants.SEARCHED, { searchValue: text });
    // Validity is checked again because initialText never went through change. On a refusal the
    // search stays open.
    if (!text || !isValid(text)) return;
    onSearchSubmit?.(text);
    disableSearch?.();
  }

  return (
    <View style={styles.bar}>
      <Touchable
        testID="disable-search-button"
        accessibilityLabel="disableSearchButton"
        style={styles.back}
        onPress={() => disableSearch?.()}
      >
        <FontIcon testID="chevron-back-icon" name="chevron-back" size={25} color={Colors.black} />
      </Touchable>
      <Input
        testID="searchBarTextInput"
        accessibilityLabel="search-input"
        autoFocus
        autoComplete="off"
        inputMode={searchType === 'numeric' ? 'numeric' : 'text'}
        returnKeyType="done"
        submitBehavior="submit"
        placeholder={placeHolderText}
        placeholderTextColor={placeHolderTextColorProp}
        value={text}
        onChangeText={change}
        onSubmitEditing={submit}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 20,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 100,
    backgroundColor: Colors.white,
  },
  back: { width: 44, height: 42, alignItems: 'center', justifyContent: 'center' },
  field: {
    ...regular(14, undefined, Colors.black),
    flex: 1,
    minWidth: 0,
    height: 42,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
