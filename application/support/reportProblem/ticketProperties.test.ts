import { sliceOf } from '../../../base/store';
import { createStore } from '../../../test/session';
import { reportProblemSlice } from './slice';
import { followSubCategory, updateAdditionalProperty, updateOfficeHours, validateProperties } from './ticketActions';
import { buildTicketProperties, FIXED_PROPERTIES_ORDER } from './ticketProperties';

const OPTIONS = [
  { constName: 'RMA', id: '1', name: 'Returns' },
  { constName: 'SiteAnalytics', id: '2', name: 'Site Analytics' },
  { constName: 'Other', id: '3', name: 'Anything else' },
];

function form() {
  const store = createStore({ ReportProblem: reportProblemSlice.reducer });
  const read = () => sliceOf(store.getState(), reportProblemSlice).additionalProperties;
  store.dispatch(reportProblemSlice.actions.OFFER({ subCategories: OPTIONS }));
  return {
    dispatch: store.dispatch,
    choose: (constName: string) => {
      const value = OPTIONS.find((option) => option.constName === constName);
      store.dispatch(reportProblemSlice.actions.FORM_UPDATE_INPUT_VALUE({ inputName: 'subCategory', value }));
      store.dispatch(followSubCategory(constName));
    },
    read,
    shown: () => FIXED_PROPERTIES_ORDER.filter((name) => !read()[name].hidden),
    sent: () => buildTicketProperties(read()),
  };
}

const ALWAYS = ['Impacted Country', 'Impacted Market Area', 'Current Location', 'Office Hours'];

test.each([
  ['Other', 'SR', [], { 'Service Request Type': 'Anything else', 'Customer Name': 'Global' }],
  ['RMA', 'SR', ['Service Request Type', 'Region'], {}],
  ['RMA', 'INC', ['Application Issue Type', 'Region'], {}],
  ['SiteAnalytics', 'INC', ['Site Analytics Organization'], { 'Application Issue Type': 'Site Analytics' }],
])('a request about %s of the type %s asks for %j more', (constName, issueType, more, filledIn) => {
  const { choose, dispatch, shown, sent } = form();
  choose(constName);
  dispatch(updateAdditionalProperty('Issue Type', issueType));
  const always = ['Issue Type', 'Customer Name', 'Is this a Security Incident?', ...ALWAYS];
  expect(new Set(shown())).toEqual(new Set([...always, ...more]));
  expect(sent()).toMatchObject({ 'Issue Type': issueType, ...filledIn });
});

test('only visible properties are required, and answers for another sub-category are gone', () => {
  const { choose, dispatch, read } = form();
  choose('RMA');
  expect(dispatch(validateProperties())).toBe(false);
  expect(read()['Customer Name'].errorText).toBe('This field cannot be empty');
  choose('SiteAnalytics');
  dispatch(updateAdditionalProperty('Site Analytics Organization', 'NRO'));
  choose('Other');
  for (const name of ['Impacted Country', 'Impacted Market Area', 'Current Location'] as const) {
    dispatch(updateAdditionalProperty(name, 'x'));
  }
  expect(dispatch(validateProperties())).toBe(true);
  choose('SiteAnalytics');
  expect(read()['Site Analytics Organization'].value).toBe('CS');
});

test.each([
  [-120, '09:00-17:00 GMT +02:00'],
  [330, '09:00-17:00 GMT -05:30'],
  [0, '09:00-17:00 GMT -00:00'],
])('office hours %i minutes from UTC are sent as %s', async (offset, text) => {
  vi.resetModules();
  vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
  const { buildTicketProperties: build } = await import('./ticketProperties');
  const { dispatch, read } = form();
  dispatch(updateOfficeHours('09:00', 'from'));
  dispatch(updateOfficeHours('17:00', 'to'));
  expect(build(read())['Office Hours']).toBe(text);
});
