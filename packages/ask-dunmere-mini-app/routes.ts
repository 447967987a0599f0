/*
 * Types the parameters that screens take, so that navigation calls and screen props are checked
 * against the same lists. One map holds the screens of the main stack and the other the modals,
 * whose "Main" entry nests the first. The helper types turn a screen's name into its props, and
 * the augmentation at the end makes both maps known to the shared navigation package.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import type { ItemAnswer, LookupItem } from './model/items';
import type { ModStatusGroup, ModularEntry } from './model/modulars';
import type { CallIn, OvertimeList } from './model/people';

export interface DialogButton {
  readonly text: string;
  /** A primary button in place of a text button. */
  readonly link?: boolean;
  readonly onPress?: () => void;
}

export interface AlertDialogConfig {
  readonly title?: string;
  readonly message: string;
  readonly icon?: string;
  /** One "OK" unless given. */
  readonly buttons?: readonly DialogButton[];
}

export interface DiscoverCategory {
  readonly title: string;
  /** The key of its questions in the remote configuration, and of its picture. */
  readonly id: string;
}

/** The chat and the screens that its cards open. */
export type MainRoutes = {
  Browser: { title?: string; url?: string };
  CallInDetails: CallIn;
  Chat: { suggestion?: string } | undefined;
  DiscoverScreen: undefined;
  DiscoverDrilldownScreen: { category: DiscoverCategory };
  EditImage: { imageSource: string; fileType: string };
  ItemDetails: { item: LookupItem };
  ItemListing: ItemAnswer & { search?: string; tabFocus?: string };
  ModListScreen: { deptName: string; deptModStatus: ModStatusGroup };
  ModPdfPrintScreen: Pick<ModularEntry, 'planogramId'>;
  ModPdfScreen: Pick<ModularEntry, 'planogramId' | 'categoryNbr' | 'categoryName'>;
  NearbyAvailability: { item: Pick<LookupItem, 'title' | 'upc' | 'image'> };
  OvertimeList: OvertimeList;
  responseFeedback: {
    intent?: string;
    options?: readonly string[];
    requestId?: string;
    screenshot?: string;
    editedScreenshot?: string;
  };
};

/** What opens above them. */
export type ModalRoutes = {
  /**
   * Takes nothing, or an inner screen with its own parameters, such as { screen: 'ItemDetails',
   * params: { item } }.
   */
  Main: NavigatorScreenParams<MainRoutes> | undefined;
  AlertDialog: AlertDialogConfig;
  ImageZoom: { title?: string; imageSource: { uri: string } };
  VideoPlayer: { title?: string; url: string };
  ScanModal: undefined;
};

export type ScreenProps<Name extends keyof MainRoutes> = StackScreenProps<MainRoutes, Name>;
export type ModalProps<Name extends keyof ModalRoutes> = StackScreenProps<ModalRoutes, Name>;

/**
 * Extends the package's own interface by declaration merging, which works because the imports make
 * this file a module. A name that stood in both maps with different parameters would not compile.
 */
declare module '@velmora/shared-navigation' {
  interface Routes extends MainRoutes, ModalRoutes {}
}
