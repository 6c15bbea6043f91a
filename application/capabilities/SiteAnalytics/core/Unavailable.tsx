import { View } from 'react-native';
import { t } from '../../../../base/texts';
import { getStyledContainerStyles } from '../../../../components/styles';
import { useTheme } from '../../../../components/theme';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useNewSession } from '../../../frame/session/useNewSession';
import { LoadFailure } from './LoadFailure';

interface UnavailableProps {
  /** Why there are no data. Without it, the reason is found out here. */
  readonly text?: string;
  readonly onRefresh?: () => unknown;
  readonly loading?: number;
}

/** Replaces a screen that has nothing to show, and offers another try if that can help. */
export function Unavailable({ text, onRefresh, loading }: UnavailableProps) {
  useNewSession(onRefresh);
  const { content } = getStyledContainerStyles(useTheme());
  return (
    <>
      <View style={[content, { flex: 1, justifyContent: 'center' }]}>
        <LoadFailure text={text} loading={loading} />
      </View>
      {onRefresh && (
        <VantorStyledFooter>
          <VantorFooterButton primary text={t('Commons.Refresh')} action={onRefresh} />
        </VantorStyledFooter>
      )}
    </>
  );
}
