import { useState } from 'react';
import { View } from 'react-native';
import { DataWarehouseUnavailableError } from '../../DataWarehouseUnavailableError';
import { ErrorNotification } from '../../ErrorNotification';
import { LoadingOverlay } from '../../LoadingOverlay';
import { VantorButton } from '../../VantorButton';
import { VantorLoadingComponent } from '../../VantorLoadingComponent';
import { VantorLoginLogo } from '../../VantorLoginLogo';
import { VantorLoginLogoAzure } from '../../VantorLoginLogoAzure';
import { VantorNoDataInformation } from '../../VantorNoDataInformation';
import { VantorStyledContent } from '../../VantorStyledContent';
import { VantorToolbarButton } from '../../VantorToolbarButton';
import { VantorToolbarMenu } from '../../VantorToolbarMenu';
import { WarningNotification } from '../../WarningNotification';

const nothing = () => {};

export function Notices() {
  const [loading, setLoading] = useState(0);
  const cover = () => {
    setLoading(1);
    setTimeout(() => setLoading(0), 3000);
  };
  return (
    <>
      <View style={{ flexDirection: 'row', justifyContent: 'flex-end', backgroundColor: '#181818', padding: 10 }}>
        <VantorToolbarButton iconName="reload1" onPress={nothing} />
        <VantorToolbarMenu
          menuItems={[{ label: 'Re-submit' }, { label: 'Delete', disabled: true }, { label: 'Send feedback' }]}
        />
      </View>
      <VantorStyledContent>
        <ErrorNotification text="The server does not answer. Your changes are kept and are sent later." />
        <WarningNotification text="This version is for tests only." />
        <VantorNoDataInformation customWarning="No returns in this period" />
        <VantorLoadingComponent infoText="Loading data" step={2} maxStep={5} />
        <DataWarehouseUnavailableError height={160} />
        <VantorLoginLogo screenHeight={844} />
        <VantorLoginLogoAzure screenHeight={600} />
        <VantorButton text="Cover for three seconds" action={cover} />
      </VantorStyledContent>
      <LoadingOverlay loading={loading} infoText="Saving" />
    </>
  );
}
