/*
 * Gathers the bundled pictures in one object, so that a caller can reach them by name through a
 * single import instead of by path.
 */
import anniversaryBackground from './anniversary-background.png';
import badgeLarge from './badge_large.png';
import badgeSmall from './badge_small.png';
import balloonHeader from './balloon-header.png';
import balloons from './balloons.png';
import birthdayBackground from './birthday-background.png';
import chatBubble from './chat-bubble.png';

export const Images = {
  anniversaryBackground,
  badgeLarge,
  badgeSmall,
  balloonHeader,
  balloons,
  birthdayBackground,
  chatBubble,
};
