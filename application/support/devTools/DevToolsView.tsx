import { useEffect } from 'react';
import { useAppDispatch } from '../../../base/hooks';
import type { ScreenProps } from '../../../base/navigation';
import { VantorButton } from '../../../components/VantorButton';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorStyledContent } from '../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { lockToPortrait, TOOLS } from './actions';
import { CustomViewHoC } from './CustomViewHoC';

/** Brings the phone into states that developers of companion apps need to try. */
function DevToolsView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void dispatch(lockToPortrait(false));
    return () => void dispatch(lockToPortrait(true));
  }, [dispatch]);
  return (
    <>
      <VantorStyledContent contentContainerStyle={{ padding: 10 }}>
        {TOOLS.map(({ text, action }) => (
          <VantorButton key={text} text={text} action={action} />
        ))}
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton primary text="OK" action={() => navigation.navigate('Main')} />
      </VantorStyledFooter>
    </>
  );
}

export default CustomViewHoC(DevToolsView);
