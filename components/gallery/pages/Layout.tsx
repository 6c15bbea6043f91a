import { VantorActionBox } from '../../VantorActionBox';
import { VantorFooterButton } from '../../VantorFooterButton';
import { VantorFormLabel } from '../../VantorFormLabel';
import { VantorFormText } from '../../VantorFormText';
import { VantorHeaderLabel } from '../../VantorHeaderLabel';
import { VantorLabelElementHorizontal } from '../../VantorLabelElementHorizontal';
import { VantorLabelUrlElement } from '../../VantorLabelUrlElement';
import { VantorStyledContent } from '../../VantorStyledContent';
import { VantorStyledFooter } from '../../VantorStyledFooter';

const nothing = () => {};
const long = 'Radio unit, dual band, returned with a broken connector and water inside the housing';

export const Layout = () => (
  <>
    <VantorActionBox
      actions={[
        { title: 'Filter', icon: 'filter', onPress: nothing },
        { title: 'Select all', onPress: nothing },
      ]}
    />
    <VantorStyledContent>
      <VantorHeaderLabel item={{ label: 'rma number', value: '4711 0815' }} />
      <VantorFormLabel label="Returns by month" helpModal={nothing} />
      <VantorFormText label="Customer" value="Vokra Networks" />
      <VantorFormText label="Contract and service level" value={long} description="Ends in May" helpModal={nothing} />
      <VantorLabelElementHorizontal item={{ label: 'Fault description', value: long }} />
      <VantorLabelElementHorizontal item={{ label: 'Waybill', value: '' }} />
      <VantorLabelUrlElement item={{ label: 'Waybill', value: '1Z 999 AA1', url: 'https://example.com' }} />
    </VantorStyledContent>
    <VantorStyledFooter>
      <VantorFooterButton text="Cancel" action={nothing} />
      <VantorFooterButton primary text="Next" action={nothing} />
    </VantorStyledFooter>
  </>
);
