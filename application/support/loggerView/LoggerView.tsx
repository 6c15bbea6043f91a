import { useState } from 'react';
import type { ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { useEachShowing } from '../../../base/useEachShowing';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorStyledContainer } from '../../../components/VantorStyledContainer';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { type DeviceLogRow, openLogFile } from '../../data/deviceLog';
import { goToFeedback, log, readNewestRows } from './actions';
import { BoundedLogView } from './BoundedLogView';

export default function LoggerView({ navigation }: ScreenProps) {
  const [rows, setRows] = useState<readonly DeviceLogRow[]>([]);
  useEachShowing(navigation, () => {
    readNewestRows()
      .then(setRows)
      .catch((error) => log.error(error));
  });
  return (
    <>
      <VantorStyledContainer style={{ padding: 0 }}>
        <BoundedLogView rows={rows} />
      </VantorStyledContainer>
      <VantorStyledFooter>
        <VantorFooterButton primary text={t('LoggerView.UploadButton')} action={() => goToFeedback(navigation)} />
        <VantorFooterButton text={t('LoggerView.DownloadButton')} action={() => void openLogFile()} />
      </VantorStyledFooter>
    </>
  );
}
