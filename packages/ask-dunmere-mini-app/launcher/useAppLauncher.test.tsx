/*
 * Checks the exact address that useLaunchSalesFloor opens, once the device says that it can open
 * it.
 */
import { renderHook } from '@testing-library/react-native';
import { links } from '@velmora/platform/links';
import { fakeDevice } from '@velmora/platform/testing';
import { useLaunchSalesFloor } from './useAppLauncher';

test('the inventory app gets an item in the form that it reads', async () => {
  jest.spyOn(links, 'canOpenURL').mockResolvedValueOnce(true);
  const { result } = renderHook(() => useLaunchSalesFloor(570005001));

  await result.current();

  // Decoded to be readable. The JSON is compared as text, so the order of keys counts, and the
  // item stands both outside and inside parentAppData.
  expect(fakeDevice.openedUrls.map(decodeURIComponent)).toEqual([
    'invmgmt://?dataFromParentApp={"navToState":"item-lookup","itemNbr":570005001,' +
      '"parentAppName":"Ask Dunmere (KV)","parentAppData":{"title":"Ask Dunmere (KV)","isExternal":true,' +
      '"parentAppName":"Ask Dunmere (KV)","navToState":"item-lookup","itemNbr":570005001,' +
      '"parentAppCustomUrlScheme":"velmora"}}',
  ]);
});
