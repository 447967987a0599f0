// What the screens are made of.
export * from './alerts/AlertsExpandable';
export * from './alerts/ItemAlertFlags';
export * from './alerts/ItemAlerts';
export * from './basicInfo/ItemBasicInfo';
export * from './basicInfo/ItemBasicInfoMini';
export * from './ExpandableList';
export * from './history/historyRows';
export * from './history/ItemHistory';
export * from './inventory/ItemLocationInfoCard';
export * from './inventory/OnHandCounts';
export * from './locations/ItemLocationDetailsList';
export * from './orders/ItemReplenishment';
export * from './sales/SalesCardContainer';
