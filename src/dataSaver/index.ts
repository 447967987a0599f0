export { initCellularDataSaverSaga } from './cellularDataSaverSagas';
