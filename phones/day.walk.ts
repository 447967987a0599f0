import { expect, people, stores, test } from './support';

const { hourly: ana, colleague: ben } = people;

test('a shift on a handheld that the next person takes', async ({ gateway, phone }) => {
  gateway.clock.set('2027-03-02T09:00:05-06:00');
  gateway.wifi.store = stores.supercenter;
  phone.standAt(stores.supercenter);

  await phone.signIn(ana);
  await phone.press('Clock in');
  await phone.press('Confirm');
  await phone.sees('Clock in at 9:00am');

  await phone.chooseInMenu('Item information');
  await phone.scan('079990920018');
  await phone.sees('Fieldstone Toasted Oat Cereal');
  await phone.goBack();
  await phone.sees('Scan items and more');
  await phone.signOut();

  await phone.signIn(ben);
  await phone.sees('Clocked out');
  await phone.press('Me');
  await phone.sees('Ben Okafor');
  await phone.press('Inbox');
  await phone.sees('Team meeting on Friday');
  expect(phone.allTexts.join('\n')).not.toMatch(new RegExp(`Ana\\b|${ana.qin}|Fieldstone`));
});

test('somebody who is typing a question scans two items, and sends it', async ({ phone }) => {
  await phone.signIn(ana);
  await phone.press('askDunmere');
  await phone.sees('ChatTextInput');
  await phone.type('Who works');
  await phone.scan('079990920018');
  await phone.scan('079990900010');
  await phone.type(' today?');
  await phone.press('SendButton');

  for (const said of ['Scanned 079990920018', 'Scanned 079990900010', 'Who works today?'])
    await phone.sees(said);
});

test('a notification that comes while the app is away leads to its message', async ({ gateway, phone }) => {
  await phone.signIn(ana);
  await expect.poll(() => gateway.push.isRegistered(ana)).toBe(true);

  phone.leave();
  gateway.company.messages.post(ana, { title: 'Meeting at nine', text: 'In the break room' });
  await phone.openNotification('Meeting at nine');
  await phone.sees('In the break room');
});
