/*
 * Shows the full birthday and anniversary lists in two tabs under a header that collapses on
 * scrolling. The data comes from the route parameters and is grouped by `formatDisplayList`, so
 * nothing is requested here. `useLinkedLists` supplies one scroll value, which moves both the tab
 * bar here and the `ScrollingHeader`. Both lie over the lists, and the top padding of the lists
 * keeps the first section clear of them.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { TabBar, TabView } from '@velmora/ui-components/tabView';
import { Subheader, Subheader2 } from '@velmora/xnr-shared-components';
import { Animated, FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import balloonHeader from '../../images/balloon-header.png';
import { useTexts } from '../../texts';
import { Colors } from '../../theme';
import type { CelebrationListParams } from '../types';
import { formatDisplayList } from './formatDisplayList';
import {
  COLLAPSE_DISTANCE,
  COLLAPSED_HEIGHT,
  EXPANDED_HEIGHT,
  ScrollingHeader,
  whileCollapsing,
} from './ScrollingHeader';
import { AnniversarySection, BirthdaySection, EmptySection } from './sections';
import { useLinkedLists } from './useLinkedLists';

/**
 * Serves as the bar's minimum height and as part of the lists' top padding, so the two change
 * together.
 */
const TAB_BAR_HEIGHT = 48;

function TabLabel({ focused, labelText }: { readonly focused: boolean; readonly labelText?: string }) {
  const Label = focused ? Subheader2 : Subheader;
  return (
    <Label numberOfLines={1} style={[styles.label, { color: focused ? Colors.gray2e2 : Colors.quietText }]}>
      {labelText}
    </Label>
  );
}

/**
 * The order matters: birthdays are tab 0 and anniversaries tab 1, the same numbers that the screen
 * passes to `listProps`. `useLinkedLists` handles exactly these two.
 */
function useTabs() {
  const t = useTexts();
  const { birthdayData, anniversaryData } =
    useRoute<RouteProp<{ list?: CelebrationListParams }>>().params ?? {};
  // Birthdays are grouped by their day and anniversaries by `key`. Missing route parameters or a
  // `hasData` that is not set give no sections, and the tab then shows its `emptyText`.
  return [
    {
      key: 'birthday',
      title: t('birthdays'),
      sections: birthdayData?.hasData
        ? formatDisplayList(birthdayData.birthdayList, 'fullMatchingDisplayDate')
        : [],
      Section: BirthdaySection,
      emptyText: 'No birthdays coming up!',
    },
    {
      key: 'anniversary',
      title: t('anniversaries'),
      sections: anniversaryData?.hasData ? formatDisplayList(anniversaryData.anniversaryList, 'key') : [],
      Section: AnniversarySection,
      emptyText: 'No anniversaries coming up!',
    },
  ];
}

export function CelebrationListScreen() {
  const navigation = useNavigation();
  // With a window 800 high the content below is at least 919 high, so a list that fills the window
  // can scroll by 119, the whole collapse distance.
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const tabs = useTabs();
  const { scrollY, index, select, isGliding, listProps } = useLinkedLists();

  // Even a short list is long enough to collapse the header.
  const content = {
    paddingTop: top + EXPANDED_HEIGHT + TAB_BAR_HEIGHT + 16,
    minHeight: height + COLLAPSE_DISTANCE,
  };
  // The bar follows the lower edge of the header. With a top inset of 20 it starts at 195 and
  // stops at 76, where the collapsed header ends, however far the list scrolls on.
  const translateY = whileCollapsing(scrollY, top + EXPANDED_HEIGHT, top + COLLAPSED_HEIGHT);

  // A tab press is refused while a list glides, because its offset is still changing and the other
  // list would be aligned to a position soon out of date. The header comes after the tabs and so
  // is drawn over them.
  return (
    <View style={styles.screen}>
      <TabView
        navigationState={{ index, routes: tabs }}
        onIndexChange={select}
        commonOptions={{ label: label => <TabLabel {...label} /> }}
        renderTabBar={bar => (
          <Animated.View style={[styles.barPlace, { transform: [{ translateY }] }]}>
            <TabBar
              {...bar}
              style={styles.bar}
              indicatorStyle={styles.indicator}
              onTabPress={({ preventDefault }) => isGliding() && preventDefault()}
            />
          </Animated.View>
        )}
        renderScene={({ route: { key, sections, Section, emptyText } }) => (
          <FlatList
            {...listProps(key === 'birthday' ? 0 : 1)}
            testID={`${key}List`}
            tabIndex={0}
            data={sections}
            keyExtractor={(_, position) => String(position)}
            renderItem={({ item }) => <Section {...item} />}
            ListEmptyComponent={<EmptySection text={emptyText} />}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={[styles.content, content]}
          />
        )}
      />
      <ScrollingHeader
        scrollY={scrollY}
        topInset={top}
        title="Celebrate your teammates!"
        image={balloonHeader}
        onBack={() => navigation.goBack()}
      />
    </View>
  );
}

/**
 * `barPlace` is absolute, so the bar takes no room and the lists reach up beneath it; its `zIndex`
 * keeps it above them. The screen clips whatever moves beyond its edges.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: Colors.grayF8 },
  content: { paddingHorizontal: 16, paddingBottom: 50 },
  barPlace: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
  bar: { minHeight: TAB_BAR_HEIGHT, backgroundColor: Colors.white },
  indicator: { height: 4, borderTopLeftRadius: 4, borderTopRightRadius: 4, backgroundColor: Colors.blue007 },
  // The bar puts the bold label over the plain one, so both take the width of the wider.
  label: { minWidth: 130, textAlign: 'center' },
});
