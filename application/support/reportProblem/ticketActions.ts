import { type AppThunk, sliceOf } from '../../../base/store';
import { errorTextOf, required } from '../reportForm/validation';
import { reportProblemSlice } from './slice';
import {
  APPLICATION_ISSUE_TYPES,
  FIXED_PROPERTIES_ORDER,
  type PropertyName,
  SERVICE_REQUEST_TYPES,
} from './ticketProperties';
import { keepUnsent } from './unsent';

const types = reportProblemSlice.actions;

const setValue = (inputName: PropertyName, value: string) => types.FORM_UPDATE_ADDITIONAL_VALUE({ inputName, value });
const setHidden = (inputName: PropertyName, value: boolean) =>
  types.FORM_UPDATE_ADDITIONAL_PROP({ inputName, propName: 'hidden', value });

export const validateAdditionalValue =
  (inputName: PropertyName, given: string): AppThunk =>
  (dispatch, getState) => {
    const { validators, hidden } = sliceOf(getState(), reportProblemSlice).additionalProperties[inputName];
    if (!validators) return;
    const value = hidden ? '' : errorTextOf(given, validators);
    dispatch(types.FORM_UPDATE_ADDITIONAL_VALIDATION_TEXT({ inputName, value }));
  };

/** Checks every property. Answers whether all are valid. */
export const validateProperties = (): AppThunk<boolean> => (dispatch, getState) => {
  const read = () => sliceOf(getState(), reportProblemSlice).additionalProperties;
  for (const name of FIXED_PROPERTIES_ORDER) dispatch(validateAdditionalValue(name, read()[name].value));
  return FIXED_PROPERTIES_ORDER.every((name) => !read()[name].errorText);
};

/** Asks this only for one type of issue, and only about returns. Other sub-categories say enough by themselves. */
const askedFor =
  (name: PropertyName, askingType: string, all: typeof APPLICATION_ISSUE_TYPES) =>
  (subCategory: string, issueType?: string): AppThunk =>
  (dispatch, getState) => {
    const { additionalProperties, subCategories } = sliceOf(getState(), reportProblemSlice);
    const isOfType = (issueType ?? additionalProperties['Issue Type'].value) === askingType;
    const isAsked = isOfType && subCategory === 'RMA';
    const displayName = subCategories.find(({ constName }) => constName === subCategory)?.name ?? '';
    const value = all.filter(({ category }) => category === subCategory);
    dispatch(types.FORM_UPDATE_ADDITIONAL_PROP({ inputName: name, propName: 'values', value }));
    dispatch(setHidden(name, !isAsked));
    dispatch(setValue(name, isOfType && !isAsked ? displayName : ''));
  };

export const updateApplicationIssueType = askedFor('Application Issue Type', 'INC', APPLICATION_ISSUE_TYPES);
export const updateServiceRequestType = askedFor('Service Request Type', 'SR', SERVICE_REQUEST_TYPES);

const updateRegionVisibility =
  (subCategory: string): AppThunk =>
  (dispatch) => {
    const isShown = subCategory === 'RMA';
    dispatch(setHidden('Region', !isShown));
    if (!isShown) dispatch(setValue('Region', ''));
  };

const updateSiteAnalyticsOrganizationVisibility =
  (subCategory: string): AppThunk =>
  (dispatch) => {
    const isShown = subCategory === 'SiteAnalytics';
    dispatch(setHidden('Site Analytics Organization', !isShown));
    dispatch(setValue('Site Analytics Organization', isShown ? 'CS' : ''));
  };

/** A request about nothing special concerns all customers, so it needs no customer name. */
const updateCustomerNameVisibility =
  (subCategory: string): AppThunk =>
  (dispatch) => {
    const isGlobal = subCategory === 'Other';
    const inputName = 'Customer Name';
    const value = isGlobal ? undefined : [required];
    dispatch(setValue(inputName, isGlobal ? 'Global' : ''));
    dispatch(types.FORM_UPDATE_ADDITIONAL_PROP({ inputName, propName: 'validators', value }));
    if (isGlobal) dispatch(types.FORM_UPDATE_ADDITIONAL_VALIDATION_TEXT({ inputName, value: '' }));
  };

type Written = Readonly<Partial<Record<PropertyName, string>>>;

/** Shows the properties that the sub-category needs. An answer in `written` stays if its property is still shown. */
export const followSubCategory =
  (subCategory: string, written: Written = {}): AppThunk =>
  (dispatch, getState) => {
    if (written['Issue Type']) dispatch(setValue('Issue Type', written['Issue Type']));
    dispatch(updateApplicationIssueType(subCategory));
    dispatch(updateServiceRequestType(subCategory));
    dispatch(updateRegionVisibility(subCategory));
    dispatch(updateSiteAnalyticsOrganizationVisibility(subCategory));
    dispatch(updateCustomerNameVisibility(subCategory));
    const { additionalProperties } = sliceOf(getState(), reportProblemSlice);
    for (const name of FIXED_PROPERTIES_ORDER) {
      const value = written[name];
      if (value && !additionalProperties[name].hidden) dispatch(setValue(name, value));
    }
  };

export const updateAdditionalProperty =
  (name: PropertyName, value: string): AppThunk =>
  (dispatch, getState) => {
    dispatch(validateAdditionalValue(name, value));
    dispatch(setValue(name, value));
    if (name === 'Issue Type') {
      const { constName } = sliceOf(getState(), reportProblemSlice).inputs.subCategory.value;
      dispatch(updateApplicationIssueType(constName, value));
      dispatch(updateServiceRequestType(constName, value));
    }
    dispatch(keepUnsent());
  };

export const updateOfficeHours =
  (time: string, part: 'from' | 'to'): AppThunk =>
  (dispatch, getState) => {
    const { value } = sliceOf(getState(), reportProblemSlice).additionalProperties['Office Hours'];
    const [from = '', to = ''] = value.split('-');
    dispatch(setValue('Office Hours', part === 'from' ? `${time}-${to}` : `${from}-${time}`));
    dispatch(keepUnsent());
  };
