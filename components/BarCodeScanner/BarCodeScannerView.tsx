import { useEffect, useRef } from 'react';
import { StatusBar, useWindowDimensions, View } from 'react-native';
import { useAppDispatch, useSlice } from '../../base/hooks';
import { lazyView } from '../../base/lazyView';
import { Logger } from '../../base/log/Logger';
import type { Screen, ScreenProps } from '../../base/navigation';
import { t } from '../../base/texts';
import { appState } from '../../device/appState';
import { orientation } from '../../device/orientation';
import { type ReadCode, scanner } from '../../device/scanner';
import { useEdges } from '../layout/useEdges';
import { getShellParts } from '../shellParts';
import { Text } from '../Text';
import { useTheme } from '../theme';
import { lookForPermission, onBarCodeRead, requestCameraPermission } from './actions';
import { scannerSlice } from './slice';
import { getBarCodeScannerStyles } from './styles';
import { TypedCode } from './TypedCode';

const logger = new Logger('BarCodeScanner');
const CodeCamera = lazyView(scanner.loadCamera);

// If the screen cannot be turned, it can still read codes.
const turn = (turned: Promise<void>) => void turned.catch((error) => logger.warn(Logger.formatErrorLog(error)));

/** Reads one code and gives it to the screen that asked for it. */
const BarCodeScannerView: Screen = ({ navigation }: ScreenProps) => {
  const theme = useTheme();
  const styles = getBarCodeScannerStyles(theme);
  const { width } = useWindowDimensions();
  const { top, left } = useEdges();
  const dispatch = useAppDispatch();
  const { permissionGranted } = useSlice(scannerSlice);
  const { BackButton } = getShellParts();

  useEffect(() => {
    void dispatch(requestCameraPermission());
    return appState.watch((state) => {
      if (state === 'active') void dispatch(lookForPermission());
    });
  }, [dispatch]);

  // The camera reports the same code many times a second, even while the screen is closing.
  const isTaken = useRef(false);
  const read = async (code: ReadCode) => {
    if (isTaken.current) return;
    isTaken.current = true;
    if (!(await dispatch(onBarCodeRead(code, navigation)))) isTaken.current = false;
  };

  useEffect(() => {
    const open = () => {
      isTaken.current = false;
      turn(orientation.unlock());
    };
    const leave = () => turn(orientation.lockToPortrait());
    open();
    const stops = [navigation.addListener('focus', open), navigation.addListener('blur', leave)];
    return () => {
      for (const stop of stops) stop();
      leave();
    };
  }, [navigation]);

  const fail = (reason: string) => {
    logger.warn(`The camera shows no picture: ${reason}`);
    dispatch(scannerSlice.actions.PERMISSIONS_ASKED({ permissionGranted: false }));
  };

  return (
    <View style={styles.screen}>
      <View style={[styles.back, { top, left }]}>
        <BackButton navigation={navigation} style={{ button: styles.backButton, icon: styles.backIcon }} />
      </View>
      {permissionGranted ? (
        <View style={styles.preview}>
          <StatusBar hidden />
          <CodeCamera size={Math.floor(width)} onRead={read} onFailure={fail} />
        </View>
      ) : (
        <View style={styles.noPermissions}>
          <Text style={styles.noPermissionsText}>{t('BarCodeScanner.NoPermissions')}</Text>
        </View>
      )}
      <TypedCode theme={theme} onRead={read} />
    </View>
  );
};

export default BarCodeScannerView;
