/*
 * Joins the eleven sub-reducers into one reducer, each working on its own part of the state. A key
 * must equal the name that the part's file passes to `subSlice`: under another key the selectors
 * would find nothing and quietly return the initial state.
 */
import { combineReducers } from '@velmora/global-store';
import { AssociateReducer } from './associates';
import { ConversationReducer } from './conversations';
import { DndReducer } from './dnd';
import { FilterReducer } from './filter';
import { GroupsReducer } from './groups';
import { NetworkReducer } from './network';
import { NotificationReducer } from './notifications';
import { OnboardingReducer } from './onboarding';
import { SpeechReducer } from './speech';
import { ToastNotificationsReducer } from './toastNotifications';
import { VoiceMessagingReducer } from './voiceMessaging';

export const pttReducer = combineReducers({
  associates: AssociateReducer,
  conversations: ConversationReducer,
  dnd: DndReducer,
  groups: GroupsReducer,
  network: NetworkReducer,
  speech: SpeechReducer,
  notifications: NotificationReducer,
  onboarding: OnboardingReducer,
  filter: FilterReducer,
  voiceMessaging: VoiceMessagingReducer,
  toastNotifications: ToastNotificationsReducer,
});
