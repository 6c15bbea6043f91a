import { useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { t } from '../../base/texts';
import { useEdges } from '../layout/useEdges';
import { getLoadingComponentStyles, getLoadingModalStyles } from '../styles';
import { type ThemeName, withTheme } from '../theme';
import { type LoadingProgress, VantorLoadingComponent } from '../VantorLoadingComponent';

/** Nothing is shown before this time: a shorter wait would only make the screen flicker. */
const NOTICEABLE = 250;
/** After this time, a text says that the work still goes on. */
const LONG = 10_000;

function useTimeIsUp(milliseconds: number, task?: string | null): boolean {
  const [late, setLate] = useState<{ readonly task?: string | null }>();
  useEffect(() => {
    const timer = setTimeout(() => setLate({ task }), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, task]);
  return late !== undefined && late.task === task;
}

/** Covers the window and takes all touches. It becomes visible when the wait is noticeable. */
export const LoadingModal = withTheme(({ theme, ...progress }: LoadingProgress & { readonly theme: ThemeName }) => {
  const { width, height } = useWindowDimensions();
  const { left } = useEdges();
  const isFelt = useTimeIsUp(NOTICEABLE);
  const { infoText } = progress;
  const isLong = useTimeIsUp(LONG, infoText);
  const { InfoTextModal } = getLoadingComponentStyles(theme);
  return (
    <View style={[getLoadingModalStyles(theme), { width, height, left: -left }, !isFelt && { opacity: 0 }]}>
      <VantorLoadingComponent
        {...progress}
        infoText={isLong ? [infoText, t('Commons.TakesLong')].filter(Boolean).join('\n') : infoText}
        theme={theme}
        style={{ InfoText: InfoTextModal, StepText: InfoTextModal }}
      />
    </View>
  );
});
