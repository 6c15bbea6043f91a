import { UserProfileService, type VswrOrReturnLossSelection } from '../../../../data/userProfile';
import { readMatching } from '../../core/matching';
import { matchingLabel } from '../../core/nodeReports';
import { nodeDetailsSlice } from '../../NodeDetails/slice';
import { reportView } from '../frame/reportView';
import { reportSlices } from '../slices';
import { measuredColor } from '../table/columns';
import { titlesOf } from './columnTexts';
import { type PortLetter, portsOf } from './ports';

type VswrRow = {
  readonly cell?: string;
  readonly technology?: string;
  readonly sector?: number | string;
  readonly rruType?: string;
  readonly auxpiu?: string;
  readonly status?: string;
  readonly maxBranches?: number;
} & { readonly [branch in `branch${PortLetter}`]?: number | string } & {
  readonly [color in `branch${PortLetter}Color`]?: string;
};

const title = titlesOf('VSWR');
const asSelection = (view: string): VswrOrReturnLossSelection => (view === 'ReturnLoss' ? 'ReturnLoss' : 'VSWR');

export default reportView<VswrRow>({
  slice: reportSlices.vswr,
  label: (view) => matchingLabel(asSelection(view)),
  service: (view) => (view === 'ReturnLoss' ? 'rl' : 'vswr'),
  views: () => [
    { key: 'ReturnLoss', text: 'Return Loss' },
    { key: 'VSWR', text: 'VSWR' },
  ],
  // The list of reports takes the name of this one from the same choice.
  firstView: () => async (dispatch) => {
    const selection = await dispatch(readMatching());
    dispatch(nodeDetailsSlice.actions.UPDATE_VSWR_RL(selection));
    return selection;
  },
  keepView: (view) => async (dispatch, getState) => {
    const { signum } = getState().commonDataState.loggedUser;
    dispatch(nodeDetailsSlice.actions.UPDATE_VSWR_RL(asSelection(view)));
    await UserProfileService.saveUserVswrOrReturnLossSelectionParameter(asSelection(view), signum);
  },
  columns: (rows) => [
    { label: title('Cell'), width: 160, value: (row) => row.cell },
    { label: title('Tech'), width: 100, value: (row) => row.technology },
    { label: title('Sector'), width: 60, value: (row) => row.sector },
    { label: title('RRUType'), width: 110, value: (row) => row.rruType },
    { label: title('AUXPIU'), width: 120, value: (row) => row.auxpiu },
    ...portsOf(rows, ({ maxBranches }) => maxBranches).map((letter) => ({
      label: title(`Branch${letter}`),
      width: 70,
      value: (row: VswrRow) => row[`branch${letter}`],
      look: { color: (row: VswrRow) => measuredColor(row[`branch${letter}Color`]) },
    })),
    { label: '', width: 50, value: (row) => row.status, look: 'status' },
  ],
});
