/*
 * Shows cards, dividers, placeholders, collapsible panels and a carousel. There are two separate
 * pieces of state: the open panel, held by the section, and the current card, held by the carousel
 * example. The panels and the fading picture all follow one boolean. The carousel tells its
 * position through a callback, and the button steers it through a ref.
 */
import {
  Body,
  Collapse,
  ColorScale,
  Divider,
  Fade,
  ItemImagePlaceholder,
  SecondaryButton,
  Skeleton,
  SolidCard,
} from '@velmora/xnr-shared-components';
import { Carousel, type CarouselHandle, PaginationDots } from '@velmora/xnr-shared-components/carousel';
import { useRef, useState } from 'react';
import { Example, Section } from '../Section';
import { useSample } from '../samples';

/**
 * The items count from 1 but positions count from 0, so position 1 shows card 2.
 */
const CARDS = [1, 2, 3, 4];
const CARD_GAP = { margin: 6 };

/**
 * Keeps its state to itself, so a swipe renders this example again and not the whole section.
 */
function CarouselExample() {
  const sample = useSample();
  const carousel = useRef<CarouselHandle>(null);
  // A position, and it has to start equal to firstItem, or the dots would be wrong until the first
  // snap. It changes only when the carousel reports a snap. The button wraps around: from position
  // 3 it goes to (3 + 1) % 4 = 0.
  const [card, setCard] = useState(1);
  return (
    <Example name="Carousel, PaginationDots">
      <Carousel
        ref={carousel}
        data={CARDS}
        firstItem={1}
        keyExtractor={String}
        onSnapToItem={setCard}
        renderItem={number => (
          <SolidCard style={CARD_GAP}>
            <Body>{`${sample('Card', 'Tarjeta')} ${number}`}</Body>
          </SolidCard>
        )}
      />
      <PaginationDots dotsLength={CARDS.length} activeDot={card} />
      <SecondaryButton small onPress={() => carousel.current?.snapToItem((card + 1) % CARDS.length)}>
        {sample('Next card', 'Siguiente tarjeta')}
      </SecondaryButton>
    </Example>
  );
}

export function Surfaces() {
  const sample = useSample();
  // Exactly one of the two panels is open. The first shows the reverse of this value, so its
  // callback negates too: opening it reports true, which stores false, closes the second panel and
  // hides the picture.
  const [expanded, setExpanded] = useState(true);
  const section = { title: sample('Saturday', 'Sábado'), subtitle: sample('2 shifts', '2 turnos') };
  return (
    <Section title="Surfaces">
      <Example name="SolidCard: elevation 0, 1, 2; no inset" row on={ColorScale.gray[5]}>
        {([0, 1, 2] as const).map(elevation => (
          <SolidCard key={elevation} color="white" elevation={elevation}>
            <Body>{elevation}</Body>
          </SolidCard>
        ))}
        <SolidCard contentInset="none">
          <ItemImagePlaceholder width={44} height={45} />
        </SolidCard>
      </Example>
      <Example name="Divider; block">
        <Divider />
        <Divider block color={ColorScale.gray[10]} />
      </Example>
      <Example name="Skeleton; rounded bars">
        <Skeleton width={40} />
        <Skeleton width={250} height={24} lines={2} rounded />
      </Example>
      <Example name="Collapse; Fade, which follows it">
        <Collapse {...section} expanded={!expanded} onToggle={open => setExpanded(!open)} dividerTop>
          <Body>7:00am - 3:30pm</Body>
        </Collapse>
        <Collapse {...section} expanded={expanded} onToggle={setExpanded} dividerTop dividerBottom>
          <Body>4:00pm - 9:00pm</Body>
        </Collapse>
        <Fade visible={expanded}>
          <ItemImagePlaceholder width={96} height={96} />
        </Fade>
      </Example>
      <CarouselExample />
    </Section>
  );
}
