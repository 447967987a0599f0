/*
 * Provides the two header parts of the roster search: the icon that opens the search screen, and
 * the field with its cancel button shown there. The typed text lives in the filter state and not
 * in the component, so other code can read it while the user types. For the same reason it would
 * outlast the screen, and leaving through cancel has to empty it.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { CloseIcon, Input, SearchIcon, Touchable } from '@velmora/xnr-shared-components';
import { useRef } from 'react';
import { StyleSheet, Text, type TextInput, useWindowDimensions, View } from 'react-native';
import { AssociateSelectors } from '../state/associates';
import { FilterActions, FilterSelectors } from '../state/filter';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, Fonts } from '../theme';

export function HeaderSearchIcon() {
  const t = useTexts();
  // Someone who is not clocked in gets no way into the search from here.
  if (!useSelector(AssociateSelectors.isUserClockedIn)) return null;
  return (
    <Touchable aria-label={t('searchBar.search')} onPress={() => navigate('PttSearchScreen')} hitSlop={12}>
      <SearchIcon size={24} color={Colors.white} />
    </Touchable>
  );
}

/** The search route's header: the field, and the way back. */
export function HeaderSearch({ navigation }: { readonly navigation: { goBack(): void } }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const text = useSelector(FilterSelectors.getSearchText);
  const field = useRef<TextInput>(null);
  const setText = (typed: string) => dispatch(FilterActions.setSearchText(typed));

  // Pressing the cross can take the focus from the field, so it is given back and the user can
  // type on at once.
  function clear() {
    setText('');
    field.current?.focus();
  }

  // Emptied before going back, or the old text would still be in the store afterwards and fill the
  // field on the next visit.
  function cancel() {
    setText('');
    navigation.goBack();
  }

  // The frame takes the space that cancel leaves, which needs a row of definite width: in a window
  // 390 wide the row gets 358.
  return (
    <View style={[styles.row, { width: useWindowDimensions().width - 32 }]}>
      <View style={styles.frame}>
        <Input
          ref={field}
          autoFocus
          autoCorrect={false}
          returnKeyType="search"
          aria-label={t('searchBar.placeholder')}
          placeholder={t('searchBar.placeholder')}
          placeholderTextColor={Colors.placeholderText}
          value={text}
          onChangeText={setText}
          style={[Fonts.medium, styles.field]}
        />
        <SearchIcon size={16} style={styles.magnifier} />
        {text ? (
          <Touchable aria-label={t('searchBar.clear')} hitSlop={12} onPress={clear} style={styles.clear}>
            <CloseIcon size={16} />
          </Touchable>
        ) : null}
      </View>
      <Touchable hitSlop={12} onPress={cancel}>
        <Text style={[Fonts.medium, ApplicationStyles.whiteText]}>{t('common.cancel')}</Text>
      </Touchable>
    </View>
  );
}

/**
 * The field's side padding of 36 keeps the text clear of both icons: the magnifier covers 12 to
 * 28, which leaves a gap of 8. It ignores touches, so a tap on it reaches the field beneath. The
 * radius is half the height and gives round ends, so the two should change together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  frame: { flex: 1, justifyContent: 'center' },
  field: {
    height: 40,
    paddingHorizontal: 36,
    paddingVertical: 0,
    borderRadius: 20,
    backgroundColor: Colors.white,
  },
  magnifier: { position: 'absolute', left: 12, pointerEvents: 'none' },
  clear: { position: 'absolute', right: 12 },
});
