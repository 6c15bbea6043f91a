import { type AppThunk, sliceOf } from '../../../../base/store';
import { joinWithoutUselessSeparators } from '../../../../base/utils/stringUtils';
import { askUser } from '../../../../components/ModalWindow/askUser';
import type { Validator } from '../../../../components/Validators';
import { DataAccess } from '../../../data/access';
import { getFsmUserAsync } from '../core/RmaManager';
import { LOGGED_USER_CONTACT_ID } from '../core/rmaQueries';
import { changeInput, counted, logger, updateInputValue } from './actions';
import { RMA } from './formNames';
import { DEFAULT_PLACE_SEARCH_QUERY, GET_DISPLAY_LOWEST_REVISION_FLAG } from './queries';
import { type HeaderName, newRmaSlice } from './slice';
import { isEntered } from './unfinished';

const types = newRmaSlice.actions;
const { fetchDataFromLocalStorage: read } = DataAccess.sql;

type Text = string | null | undefined;

/** A place, with the values that it brings to the form. */
export interface CustomerPlace {
  readonly label: string;
  readonly id: string;
  readonly shipToLabel: string;
  readonly addressId: string | number | null;
  readonly poRequired: boolean;
  readonly countryId: Text;
  readonly note: Text;
  readonly blanketPo: Text;
  /** "Y" if the place wants answers to the questions about a fault. */
  readonly sfnEnabled: Text;
  readonly requiredDescriptionCharactersCount: number | Text;
}

const joinLines = (...lines: readonly unknown[]) => joinWithoutUselessSeparators(lines, '\n');

/** The signed-in user as the contact of an RMA. */
export const userAsContact = (): AppThunk<Readonly<Record<'contact' | 'contactLabel', string>>> => (_, getState) => {
  const { firstName, lastName, phone } = getState().commonDataState.loggedUser ?? {};
  return { contact: String(LOGGED_USER_CONTACT_ID), contactLabel: joinLines(firstName, lastName, phone) };
};

const ANY_PLACE = '@';

/** Turns on the search for lowest revisions if there is a rule for this place or for all places. */
const getLowestRevisionSearchFlag =
  (placeId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    for (const id of [placeId, ANY_PLACE]) {
      const rules = await read(GET_DISPLAY_LOWEST_REVISION_FLAG, [id]).catch((error) => logger.error(error));
      if (!rules?.length) continue;
      dispatch(types.SET_LOWEST_REVISION_SEARCH_ENABLED(true));
      return;
    }
  };

export const applyCustomerPlace =
  (place: CustomerPlace, validators: readonly Validator[] = []): AppThunk =>
  (dispatch) => {
    const chosen = {
      placeLabel: place.label,
      placeId: place.id,
      shipToLabel: place.shipToLabel,
      shipTo: place.addressId ?? '',
      poRequired: place.poRequired,
      notificationText: place.note ?? '',
      ...dispatch(userAsContact()),
      po: place.blanketPo ?? '',
    };
    for (const [name, value] of Object.entries(chosen)) dispatch(changeInput(name as HeaderName, value, validators));
    dispatch(types.FORM_UPDATE_INPUT_VISIBLE({ inputName: 'notaFiscal', isVisible: place.countryId === 'BR' }));
    dispatch(types.SET_INPUT_EDITABLE({ inputName: 'po', editable: !(place.poRequired && place.blanketPo) }));
    dispatch(updateInputValue('sfnEnabled', place.sfnEnabled === 'Y'));
    dispatch(updateInputValue('requiredDescriptionCharactersCount', place.requiredDescriptionCharactersCount));
    void dispatch(getLowestRevisionSearchFlag(place.id));
  };

interface DefaultPlace {
  readonly PlaceId: string;
  readonly GlobalName: Text;
  readonly AddressName: Text;
  readonly Address: Text;
  readonly City: Text;
  readonly ZipPost: Text;
  readonly Country: Text;
  readonly CountryId: Text;
  readonly AddressId: number | null;
  readonly PoRequired: Text;
  readonly BlankedPo: Text;
  readonly SfnEnabled: Text;
  readonly RequiredDescriptionCharactersCount: number | null;
}

export const loadDefaultCustomerPlace = (): AppThunk<Promise<unknown>> =>
  counted(async (dispatch) => {
    const { personId } = await getFsmUserAsync();
    const [place] = await read<DefaultPlace>(DEFAULT_PLACE_SEARCH_QUERY, [String(personId ?? '')]);
    if (!place) return;
    const { PlaceId, GlobalName, AddressName, Address, City, ZipPost, Country } = place;
    const town = joinWithoutUselessSeparators([City, ZipPost]);
    dispatch(
      applyCustomerPlace({
        label: joinLines(PlaceId, GlobalName, Address, town, Country),
        id: PlaceId,
        shipToLabel: joinLines(AddressName, Address, town, Country),
        addressId: place.AddressId,
        poRequired: place.PoRequired === 'Y',
        countryId: place.CountryId,
        note: '',
        blanketPo: place.BlankedPo,
        sfnEnabled: place.SfnEnabled,
        requiredDescriptionCharactersCount: place.RequiredDescriptionCharactersCount,
      }),
    );
  });

/** The callback for the place search, which passes all that it knows of the chosen place. */
export const onSelectItemInPlaceSearchAction =
  (validators: readonly Validator[]) =>
  (
    label: string,
    id: string,
    shipToLabel: string,
    addressId: string | number | null,
    poRequired: boolean,
    _address: Text,
    _zipCode: Text,
    _city: Text,
    _country: Text,
    countryId: Text,
    note: Text,
    blanketPo: Text,
    sfnEnabled: Text,
    requiredDescriptionCharactersCount: number | Text,
  ): AppThunk =>
  (dispatch, getState) => {
    const place: CustomerPlace = {
      label,
      id,
      shipToLabel,
      addressId,
      poRequired,
      countryId,
      note,
      blanketPo,
      sfnEnabled,
      requiredDescriptionCharactersCount,
    };
    const apply = () => {
      const before = sliceOf(getState(), newRmaSlice);
      const { keptAs } = before;
      dispatch(applyCustomerPlace(place, validators));
      // A new RMA is not begun by its place alone.
      if (keptAs.startsWith(RMA) && !isEntered(before)) dispatch(types.FILLED({ keptAs }));
    };
    const { inputs, rmaLines } = sliceOf(getState(), newRmaSlice);
    const { value: present } = inputs.placeId;
    if (rmaLines.length === 0 || !present || present === id) {
      apply();
      return;
    }
    // The lines were made under the contract of the present place, and cannot move to another.
    askUser({
      title: 'NewRma.Alerts.PlaceIdChangeTitle',
      content: 'NewRma.Alerts.PlaceIdChangeText',
      onYes: () => {
        dispatch(types.CLEAR_RMA_LINES_LIST());
        apply();
      },
    });
  };
