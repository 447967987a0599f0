/*
 * Gathers the topic list, the lookups by topic and the navigation that the discover card and
 * screens share. Pictures and questions are both found through findByTopic, which tolerates
 * different prefixes on the same topic.
 */
import type { GlobalState } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { useAppConfig } from '../../hooks/useAppConfig';
import type { DiscoverCategory } from '../../routes';
import {
  DEFAULT_DISCOVER_CATEGORIES,
  getAskDunmereAppConfig,
  type QuestionSection,
} from '../../state/appConfig';
import { Images } from '../../theme';

/** Configurations name a topic "discoverPeople" or "dashboardPeople", and not always the same way throughout. */
function findByTopic<Value>(table: object, id: string): Value | undefined {
  const topic = id.replace(/^(discover|dashboard)/, '');
  // For the id "dashboardPeople" the names tried are "dashboardPeople", "discoverPeople" and
  // "dashboardPeople" again, so an exact match wins over the other prefix. Own keys only, which
  // keeps inherited names such as "toString" from matching.
  const key = [id, `discover${topic}`, `dashboard${topic}`].find(name => Object.hasOwn(table, name));
  return key && Reflect.get(table, key);
}

/**
 * A topic without a picture of its own gets the placeholder.
 */
export const pictureOf = ({ id }: DiscoverCategory) => findByTopic<number>(Images, id) ?? Images.placeholder;

export const getQuestions = (state: GlobalState, { id }: DiscoverCategory) =>
  findByTopic<readonly QuestionSection[]>(getAskDunmereAppConfig(state), id);

export const useTopics = () => useAppConfig('discoverCategories', DEFAULT_DISCOVER_CATEGORIES);

export const openTopic = (category: DiscoverCategory) => navigate('DiscoverDrilldownScreen', { category });

export const askInChat = (suggestion: string) => navigate('Chat', { suggestion });
