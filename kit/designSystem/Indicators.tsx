/*
 * Shows spinners, progress indicators, ratings, colour variants and step trackers in their
 * different states. All values are constants, so a render only depends on the language that
 * useSample reads. The module-level constants prepare colours and a theme once, and the section
 * passes them to the examples that need them. One indicator sits inside a ThemeProvider, which
 * limits the changed theme to that single example.
 */
import {
  BaseTheme,
  CircularProgressIndicator,
  ColorScale,
  deepMerge,
  LinearProgressIndicator,
  ProgressTracker,
  Ratings,
  Scrollbar,
  Spinner,
  ThemeProvider,
  Variants,
} from '@velmora/xnr-shared-components';
import { Example, Section } from '../Section';
import { useSample } from '../samples';

const { blue, glimmet, green, pink, purple, red } = ColorScale;
/**
 * Takes step 100 of each scale, which turns six scales into a flat list of six colours. Both
 * Variants examples use this list, so they differ only in the colors prop.
 */
const COLORS = [blue, red, green, glimmet, pink, purple].map(scale => scale[100]);
/**
 * Names just the two measures that differ; the merge fills in the rest of the indicator theme from
 * the base. Being built outside the component, it is the same object on each render.
 */
const LARGE_RING = deepMerge(BaseTheme.indicators, {
  indicator: { circular: { static: { radius: 42, ringWidth: 6 } } },
});

/**
 * Several values go beyond the scale on purpose, such as -5, 120 and 150, to show what the
 * indicators make of them. One value is the string "70", since text is accepted as well as a
 * number.
 */
export function Indicators() {
  const sample = useSample();
  // There is one label for each of the four steps. The undefined entry holds the place of the
  // third step, which has no text; without it the last label would move from step four to step
  // three.
  const steps = {
    stepCount: 4,
    labels: [sample('Sent', 'Enviada'), sample('Seen', 'Vista'), undefined, sample('Done', 'Lista')],
  };
  return (
    <Section title="Indicators">
      <Example name="Spinner: regular, small, coloured, still" row>
        <Spinner />
        <Spinner small />
        <Spinner color={blue[100]} />
        <Spinner animated={false} />
      </Example>
      <Example name="CircularProgressIndicator; the last from the top, clockwise, in a theme of its own" row>
        <CircularProgressIndicator value={0} />
        <CircularProgressIndicator value={25} />
        <CircularProgressIndicator value={120} color={blue[100]} />
        <ThemeProvider theme={LARGE_RING}>
          <CircularProgressIndicator
            value="70"
            label={sample('Sales', 'Ventas')}
            color={green[100]}
            origin="top"
            fillDirection="clockwise"
          />
        </ThemeProvider>
      </Example>
      <Example name="LinearProgressIndicator: -5, 40, 150; small">
        <LinearProgressIndicator value={-5} />
        <LinearProgressIndicator value={40} />
        <LinearProgressIndicator value={150} color={green[100]} />
        <LinearProgressIndicator value={60} color={blue[100]} small />
      </Example>
      <Example name="Scrollbar; block">
        <Scrollbar selected={3} />
        <Scrollbar segments={5} selected={2} block />
      </Example>
      <Example name="Ratings" row>
        <Ratings value={3.5} count={128} />
        <Ratings value={4.9} count={12} onPress={() => {}} />
      </Example>
      <Example name="Variants">
        <Variants variants={COLORS} />
        <Variants variants={COLORS} colors={false} />
      </Example>
      <Example name="ProgressTracker; delayed; delivered">
        <ProgressTracker
          {...steps}
          completeCount={2}
          title={sample('Time off', 'Tiempo libre')}
          subtitle={sample('Waiting for your manager', 'En espera de tu gerente')}
          button={{ title: sample('View', 'Ver') }}
          link={{ title: sample('Withdraw', 'Retirar') }}
        />
        <ProgressTracker {...steps} completeCount={1} type="delayed" />
        <ProgressTracker {...steps} completeCount={4} type="delivered" />
      </Example>
    </Section>
  );
}
