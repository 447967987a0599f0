import { Image, type ImageStyle, type StyleProp } from 'react-native';
import glimmet from '../images/glimmet.png';
import { PullMark, type PullMarkProps } from './PullMark';

interface KorvaniRefreshControlProps extends PullMarkProps {
  readonly spinnerStyle?: StyleProp<ImageStyle>;
}

/** For a host that shows the metrics on a page of their own. */
export const KorvaniRefreshControl = ({ spinnerStyle, ...pull }: KorvaniRefreshControlProps) => (
  <PullMark {...pull}>
    <Image source={glimmet} style={[{ width: 24, height: 24 }, spinnerStyle]} />
  </PullMark>
);
