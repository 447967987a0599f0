import discoverActivitiesAndTasks from './activities.png';
import discoverPeople from './associate.png';
import barcodeScanHelp from './barcode-help.png';
import caution from './caution.png';
import discoverCommunication from './communication.png';
import fallbackImage from './fallback-image.png';
import discoverItemInfo from './item-info.png';
import map from './map.png';
import mapBg from './map-bg.png';
import meal from './meal.png';
import discoverMetrics from './metrics.png';
import more from './more.png';
import occurencePoint from './occurrence-point.png';
import discoverPersonalInfo from './personal.png';
import placeholder from './placeholder.png';
import points from './points.png';
import qrCodeHelp from './qr-code-help.png';
import scanAisleHelp from './scan-aisle-help.png';
import discoverScheduling from './scheduling.png';
import shelfTagScanner from './shelftag-scanner.png';
import discoverStoreInfo from './store-info.png';
import thumbsDown from './thumbs-down.png';
import thumbsUp from './thumbs-up.png';
import discoverSupportAndTraining from './training.png';

/** Each is rendered from its namesake in `svg/` with `rsvg-convert`. A discover topic's key is its id. */
export const Images = {
  barcodeScanHelp,
  caution,
  discoverActivitiesAndTasks,
  discoverCommunication,
  discoverItemInfo,
  discoverMetrics,
  discoverPeople,
  discoverPersonalInfo,
  discoverScheduling,
  discoverStoreInfo,
  discoverSupportAndTraining,
  fallbackImage,
  map,
  mapBg,
  meal,
  more,
  occurencePoint,
  placeholder,
  points,
  qrCodeHelp,
  scanAisleHelp,
  shelfTagScanner,
  thumbsDown,
  thumbsUp,
};
