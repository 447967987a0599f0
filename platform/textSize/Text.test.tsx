/*
 * Checks the text replacement from both ends: what the component passes on by default and on
 * request, and which file the bundler's resolver answers for the same import from two different
 * origins.
 */
import { render, screen } from '@testing-library/react-native';
import Text from './Text';

const resolveRequest = require('../../scripts/resolveRequest.cjs');

const PLAIN_TEXT = require.resolve('react-native/Libraries/Text/Text');
const OUR_TEXT = require.resolve('./Text');

test('a text keeps its size unless it asks to follow the system', () => {
  render(
    <>
      <Text>fixed</Text>
      <Text allowFontScaling>following</Text>
    </>,
  );

  expect(screen.getByText('fixed')).toHaveProp('allowFontScaling', false);
  expect(screen.getByText('following')).toHaveProp('allowFontScaling', true);
});

test.each([
  [require.resolve('react-native'), OUR_TEXT],
  [OUR_TEXT, PLAIN_TEXT],
])('the bundler gives %s the text in %s', (originModulePath, filePath) => {
  // The stubbed resolver answers with the plain text every time, so only the rule under test can
  // turn that into our file. Our own file must still get the plain text, or it would import
  // itself.
  const context = { originModulePath, resolveRequest: () => ({ type: 'sourceFile', filePath: PLAIN_TEXT }) };
  expect(resolveRequest(context, './Libraries/Text/Text', 'android').filePath).toBe(filePath);
});
