import { View } from 'react-native';
import { t } from '../../../../base/texts';
import { getStyledContainerStyles } from '../../../../components/styles';
import { useTheme } from '../../../../components/theme';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useNewSession } from '../../../frame/session/useNewSession';
import { LoadFailure } from './LoadFailure';

interface UnavailableProps {
  /** What kept the data away when not given. */
  readonly text?: string;
  readonly onRefresh?: () => unknown;
  readonly loading?: number;
}

/** Stands in place of a screen that has nothing to show, with another try where that can help. */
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
