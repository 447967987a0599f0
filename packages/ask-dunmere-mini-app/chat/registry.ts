/*
 * Maps a message's type string to the React component that draws it. The cards, gathered from the
 * feature folders, each carry their own type or types as a static property. When the module loads,
 * those properties are turned once into a lookup table, and getChatMessageComponent then reads
 * only that table. A type that is absent or unclaimed falls back to TextMessage, so a lookup
 * always yields a component.
 */
import type { ComponentType } from 'react';
import { CapabilitiesCard } from '../cards/discover/CapabilitiesCard';
import { FeedbackPromptCard } from '../cards/feedback/FeedbackPromptCard';
import { ProductLookupList } from '../cards/items/ProductLookupList';
import { InfoMediaList, TrainingCard } from '../cards/media/mediaCards';
import {
  QglCheckinAdoptionCard,
  QglGroceryDeliveryCard,
  QglOperationalEfficiencyCard,
  QglSalesCard,
} from '../cards/metrics/groceryCards';
import { JxtMetrics } from '../cards/metrics/JxtMetrics';
import { QglWaitTimeCard } from '../cards/metrics/QglWaitTimeCard';
import { TopCategories, TopItems } from '../cards/metrics/rankings';
import { DeptSales, StoreSalesCard } from '../cards/metrics/salesCards';
import { ElvoCard, OutsCard } from '../cards/metrics/shelfCards';
import { CategoryModSummary, DeptModSummary } from '../cards/modulars/summaries';
import { EmailCard } from '../cards/notices/EmailCard';
import { NotConnectedCard } from '../cards/notices/RetryCards';
import { CallInsList } from '../cards/people/CallInsList';
import { AnniversaryList, BirthdayList } from '../cards/people/celebrations';
import { MatchingAssocList } from '../cards/people/MatchingAssocList';
import { OccurrenceList } from '../cards/people/OccurrenceList';
import { AssocWeekSchedule } from '../cards/schedules/AssocWeekSchedule';
import { DeptSingleDaySchedule } from '../cards/schedules/DeptSingleDaySchedule';
import { OvertimeDetailCard, OvertimeListCard } from '../cards/schedules/overtimeCards';
import { SingleDaySchedule } from '../cards/schedules/SingleDaySchedule';
import { PushToTalk } from '../cards/talk/PushToTalk';
import { VpiRankCard } from '../cards/vpi/VpiRankCard';
import { VpiSuggestedList } from '../cards/vpi/VpiSuggestedList';
import { VpiTop10 } from '../cards/vpi/VpiTop10';
import { MatchingItemList } from '../components/MatchingItemList';
import type { CardProps, ChatMessage } from '../model/messages';
import { PhoneMessage, TextMessage } from './textMessages';

/** A card names the message types that it shows. */
type Card = ((props: CardProps<never>) => unknown) &
  ({ readonly messageType: string } | { readonly messageTypes: readonly string[] });

/**
 * A card is reachable only through its entry here; importing it is not enough. Order matters only
 * if two cards claim the same type: the table is filled from top to bottom, so the later card
 * replaces the earlier one.
 */
const CARDS: readonly Card[] = [
  AnniversaryList,
  AssocWeekSchedule,
  BirthdayList,
  CallInsList,
  CapabilitiesCard,
  CategoryModSummary,
  DeptModSummary,
  DeptSales,
  DeptSingleDaySchedule,
  ElvoCard,
  EmailCard,
  FeedbackPromptCard,
  InfoMediaList,
  JxtMetrics,
  MatchingAssocList,
  MatchingItemList,
  NotConnectedCard,
  OccurrenceList,
  OutsCard,
  OvertimeDetailCard,
  OvertimeListCard,
  PhoneMessage,
  ProductLookupList,
  PushToTalk,
  QglCheckinAdoptionCard,
  QglGroceryDeliveryCard,
  QglOperationalEfficiencyCard,
  QglSalesCard,
  QglWaitTimeCard,
  SingleDaySchedule,
  StoreSalesCard,
  TextMessage,
  TopCategories,
  TopItems,
  TrainingCard,
  VpiRankCard,
  VpiSuggestedList,
  VpiTop10,
];

/**
 * Brings both ways of naming types to one list. TextMessage gives its messageTypes array as it is,
 * while PhoneMessage gives an array holding its single messageType.
 */
const typesOf = (card: Card) => ('messageTypes' in card ? card.messageTypes : [card.messageType]);

/**
 * flatMap removes one level of nesting, so the pairs stay whole: TextMessage adds two entries and
 * PhoneMessage one. The key type admits undefined so that a message without a type can be looked
 * up and simply miss.
 */
const byType = new Map<string | undefined, unknown>(
  CARDS.flatMap(card => typesOf(card).map(type => [type, card])),
);

/** A message of any other type is shown as its text. Its fields are the service's word: the row guards against them. */
export const getChatMessageComponent = (type?: string) =>
  (byType.get(type) ?? TextMessage) as ComponentType<CardProps<ChatMessage>>;
