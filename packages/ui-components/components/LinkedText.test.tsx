/*
 * Renders sentences with one address each and expects a single link that holds it.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { LinkedText } from './LinkedText';

/**
 * Ends in a bracket pair of its own, which must stay in the link.
 */
const PAGE = 'https://korvani.example/Leave_(paid)';

test.each([
  [`See ${PAGE}.`, PAGE],
  [`The rules (see ${PAGE})`, PAGE],
  ['The rules (www.korvani.example/leave)!', 'www.korvani.example/leave'],
])('the address in "%s" is a link as a whole', (text, address) => {
  render(
    <Text>
      <LinkedText text={text} />
    </Text>,
  );
  expect(screen.getByRole('link')).toHaveTextContent(address);
});
