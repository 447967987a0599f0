/*
 * Shows the library's charts, progress rings and scannable codes with fixed sample data. Nothing
 * here keeps state: a render takes the texts from useSample, builds the pie data through one
 * helper and hands plain props to the components. Some examples are edge cases, such as a full
 * ring, a bar of zero and a barcode value that gives its fallback.
 */
import { Body, Body2, ColorScale } from '@velmora/xnr-shared-components';
import { BarChart, PieChart, ProgressRing } from '@velmora/xnr-shared-components/charts';
import { Barcode, QrCode } from '@velmora/xnr-shared-components/codes';
import { Example, Section } from '../Section';
import { useSample } from '../samples';

const { blue, gray, green, red } = ColorScale;
/**
 * Labels and bars belong together by position, so this list needs as many entries as the values of
 * the BarChart below, seven of each; the third day has the zero bar.
 */
const DAYS = ['03/02', '03/03', '03/04', '03/05', '03/06', '03/07', '03/08'];

export function ChartsAndCodes() {
  const sample = useSample();
  // Splits 100 into a coloured and a grey slice: slices(65) gives 65 and 35, slices(100) gives 100
  // and an empty slice. A percent above 100 would make the second slice negative.
  const slices = (percent: number) => [
    { x: sample('Actual', 'Real'), y: percent, color: green[100] },
    { x: sample('Remaining', 'Restante'), y: 100 - percent, color: gray[20] },
  ];
  return (
    <Section title="Charts and codes">
      <Example name="PieChart: pie, ring, full ring" row>
        <PieChart size={90} data={slices(30)} />
        {[65, 100].map(percent => (
          <PieChart key={percent} size={90} innerRadius={35} gap={0.5} data={slices(percent)}>
            <Body2>{`${percent}%`}</Body2>
          </PieChart>
        ))}
      </Example>
      <Example name="ProgressRing: standing, filling in 20 seconds" row>
        <ProgressRing size={90} ringWidth={8} color={blue[100]} track={gray[10]} progress={0.4} />
        <ProgressRing size={90} ringWidth={6} color={red[100]} track={gray[10]} duration={20_000}>
          <Body>20 s</Body>
        </ProgressRing>
      </Example>
      <Example name="BarChart">
        <BarChart width={350} height={175} labels={DAYS} values={[12, 30, 0, 7, 22, 18, 26]} />
      </Example>
      <Example name="Barcode: UPC-A, Code 128, a value that is no UPC-A">
        <Barcode format="UPC" value="01234567890" barWidth={1.5} height={69} />
        <Barcode format="CODE128" value="A12-004" />
        <Barcode
          format="UPC"
          value="12"
          fallback={<Body>{sample('Barcode Unavailable', 'Código no disponible')}</Body>}
        />
      </Example>
      <Example name="QrCode">
        <QrCode size={150} value="https://shop.example/item/1234" />
      </Example>
    </Section>
  );
}
