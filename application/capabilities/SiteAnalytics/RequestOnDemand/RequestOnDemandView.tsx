import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSlice } from '../../../../base/hooks';
import type { ScreenProps } from '../../../../base/navigation';
import { t } from '../../../../base/texts';
import { LoadingOverlay } from '../../../../components/LoadingOverlay';
import { VantorFooterButton } from '../../../../components/VantorFooterButton';
import { VantorFormInput } from '../../../../components/VantorFormInput';
import { VantorFormPicker } from '../../../../components/VantorFormPicker';
import { VantorStyledContent } from '../../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../../components/VantorStyledFooter';
import { useLoad, useOpening } from '../../../frame/slices/useOpening';
import { COLLECTION, type Collection, SITE_ANALYTICS_EVENT_CATEGORY } from '../core/constants';
import { customerOptions, useBlockedInfo } from '../core/customers/offered';
import { addCustomerFavoriteNodesCollection, clearCustomer } from '../core/favourites/actions';
import { askAboutFavourites } from '../core/favourites/ask';
import { favouritesSlice } from '../core/favourites/slice';
import { LoadFailure } from '../core/LoadFailure';
import { Unavailable } from '../core/Unavailable';
import {
  addFavoriteNodesToDemand,
  chooseCustomer,
  chooseNodes,
  chooseReport,
  clearForm,
  initalizeCustomers,
  NODE_VALIDATORS,
  submitForm,
} from './actions';
import { requestOnDemandSlice } from './slice';

const text = (name: string) => t(`SiteAnalytics.RequestOnDemand.${name}`);

const REPORTS = [
  { value: COLLECTION.CPRI, name: 'CPRI' },
  { value: COLLECTION.QUICK_NODE_CHECK, name: 'QNC' },
  { value: COLLECTION.REFRESH_NODE_LIST, name: 'RefreshNodeList' },
];
const reportOptions = () =>
  REPORTS.map(({ value, name }) => ({ key: value, value, label: text(`ChooseOnDemandReportOptions.${name}`) }));

const { RESET_STATE } = requestOnDemandSlice.actions;

/** The field grows up to so many nodes, whose names may be long. With more it scrolls. */
const MOST_NODES_SHOWN = 6;

const layout = StyleSheet.create({ buttons: { flexDirection: 'row', paddingHorizontal: 10 } });

export default function RequestOnDemandView({ navigation }: ScreenProps) {
  const dispatch = useOpening(requestOnDemandSlice, RESET_STATE);
  useOpening(favouritesSlice, clearCustomer);
  const { customers, areSomeBlocked, areAllBlocked, inputs, submitEnabled, hasFailed, loading } =
    useSlice(requestOnDemandSlice);
  useBlockedInfo(areSomeBlocked);
  const favourites = useSlice(favouritesSlice).customer;
  const load = useCallback(() => void dispatch(initalizeCustomers()), [dispatch]);
  useLoad(load);

  const options = useMemo(() => customerOptions(customers), [customers]);
  const customer = customers?.find(({ id }) => id === inputs.customer.value);
  const report = inputs.chooseOnDemandReport.value;
  const nodes = inputs.eNode.value;
  const notFavourite = nodes.filter((node) => !favourites.favoriteNodes.includes(node));
  const isLoading = !customers || loading > 0 || favourites.loading;

  if (hasFailed) return <Unavailable loading={loading} onRefresh={load} />;
  if (customers?.length === 0) {
    const reason = areAllBlocked ? 'JobStatus.CustomersBlockedInfo' : 'RequestOnDemand.NoCustomersAssignedMessage';
    return <Unavailable text={t(`SiteAnalytics.${reason}`)} />;
  }

  const chooseFromList = () => {
    if (!customer) return;
    const onSelect = (nodes: readonly string[]) => dispatch(chooseNodes(nodes));
    navigation.navigate('eNodesSearch', { customer, report, onSelect });
  };
  const askToAdd = () =>
    askAboutFavourites(text('AddToFavoriteNodes'), notFavourite.join(', '), () => {
      if (customer) void dispatch(addCustomerFavoriteNodesCollection(customer.id, report, notFavourite));
    });

  return (
    <>
      <VantorStyledContent>
        {favourites.error && <LoadFailure height={180} />}
        {options.length > 1 && (
          <VantorFormPicker
            label={`${text('ChooseCustomer')}:`}
            name="customer"
            trackingCategory={SITE_ANALYTICS_EVENT_CATEGORY}
            selectedValue={customer?.id}
            onValueChange={(id) => void dispatch(chooseCustomer(String(id)))}
          >
            {options}
          </VantorFormPicker>
        )}
        <VantorFormInput
          label={report === COLLECTION.REFRESH_NODE_LIST ? `${text('OSS')} / ${text('Vexor')}` : text('ChooseENode')}
          name="eNode"
          editable={false}
          multiline={nodes.length > 0}
          autoHeight={nodes.length <= MOST_NODES_SHOWN}
          value={nodes.join('\n')}
          validate={NODE_VALIDATORS}
          valid={inputs.eNode.isValid}
          onSearchPress={chooseFromList}
        />
        <VantorFormPicker
          label={`${text('ChooseOnDemandReport')}:`}
          name="onDemandReport"
          trackingCategory={SITE_ANALYTICS_EVENT_CATEGORY}
          selectedValue={report}
          onValueChange={(value) => void dispatch(chooseReport(value as Collection))}
        >
          {reportOptions()}
        </VantorFormPicker>
        <View style={layout.buttons}>
          <VantorFooterButton
            text={text('AddToFavoriteNodes')}
            disabled={isLoading || notFavourite.length === 0}
            action={askToAdd}
          />
          {report === COLLECTION.CPRI && (
            <VantorFooterButton
              text={text('SelectFavoriteNodes')}
              disabled={isLoading || favourites.favoriteNodes.length === 0}
              action={() => dispatch(addFavoriteNodesToDemand())}
            />
          )}
        </View>
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('Commons.Submit')}
          disabled={isLoading || !submitEnabled}
          action={() => void dispatch(submitForm(navigation))}
        />
        <VantorFooterButton text={t('Commons.Clear')} disabled={isLoading} action={() => void dispatch(clearForm())} />
      </VantorStyledFooter>
      <LoadingOverlay loading={isLoading} />
    </>
  );
}
