import { useCallback, useMemo, useRef } from 'react';
import { paramsOf, type ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { PanZoom, type PanZoomHandle } from '../../../../components/PanZoom';
import { useTheme } from '../../../../components/theme';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledContainer } from '../../../../components/VantorStyledContainer';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { explain } from '../../../frame/navigation/explain';
import { Unavailable } from '../core/Unavailable';
import { BlinkingLeds } from './BlinkingLeds';
import { getDiagramColors } from './colors';
import { Drawing } from './Drawing';
import { ledsOf, ledTexts } from './leds';
import { transformDiagram } from './model/DiagramTransformer';
import { layOut, SIZE } from './model/layout';

/** The units of a node and the cables between them. A tap on a unit says what its LEDs mean. */
export default function DiagramView({ navigation }: ScreenProps) {
  const { data } = paramsOf<'Diagram'>(navigation);
  const colors = getDiagramColors(useTheme());
  const view = useRef<PanZoomHandle>(null);
  const layout = useMemo(() => layOut(transformDiagram(data ?? {})), [data]);
  const blinking = useMemo(() => {
    const leds = layout.boxes.flatMap(ledsOf).filter(({ frequencyMs }) => frequencyMs > 0);
    const paces = [...new Set(leds.map(({ frequencyMs }) => frequencyMs))];
    return paces.map((pace) => ({ pace, leds: leds.filter(({ frequencyMs }) => frequencyMs === pace) }));
  }, [layout]);

  const tap = useCallback(
    (x: number, y: number) => {
      const hit = layout.boxes.find(
        (box) => x >= box.x && x <= box.x + SIZE.block && y >= box.y && y <= box.y + box.height,
      );
      if (hit) explain(ledTexts(hit.box));
    },
    [layout],
  );

  if (layout.height === 0) return <Unavailable text={t('Commons.NoResultWereFound')} />;
  return (
    <>
      <VantorStyledContainer style={{ padding: 0 }}>
        <PanZoom ref={view} canvas={layout} onTap={tap}>
          <Drawing layout={layout} colors={colors} />
          {blinking.map(({ pace, leds }) => (
            <BlinkingLeds key={pace} leds={leds} frequencyMs={pace} />
          ))}
        </PanZoom>
      </VantorStyledContainer>
      <VantorStyledFooter>
        <VantorFooterButton primary text={t('SiteAnalytics.Diagram.Center')} action={() => view.current?.center()} />
      </VantorStyledFooter>
    </>
  );
}
