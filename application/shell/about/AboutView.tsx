import { useEffect, useState } from 'react';
import { Dimensions } from 'react-native';
import { config } from '../../../base/config';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { Logger } from '../../../base/log/Logger';
import type { ScreenProps } from '../../../base/navigation';
import { t } from '../../../base/texts';
import { joinWithoutUselessSeparators } from '../../../base/utils/stringUtils';
import { ScrollArea } from '../../../components/layout/ScrollArea';
import { CustomModal } from '../../../components/ModalWindow';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorLoginLogo } from '../../../components/VantorLoginLogo';
import { VantorStyledContainer } from '../../../components/VantorStyledContainer';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { openLink } from '../../../device/links';
import { CodePushService } from '../../data/modules';
import { shortenedText } from '../../frame/actions/CommonActions';
import { CONTACT_PAGE_URL } from '../addresses';
import { AboutText, getAboutPageStyles } from './AboutText';
import { retrieveCodePushPkgInfo } from './actions';
import { type AboutState, aboutSlice } from './slice';

const logger = new Logger('About');
const SHORT = 25;

const line = (key: string, value: string) => joinWithoutUselessSeparators([t(key), value]);

function showDescriptions({ moduleDescription, codePushPackage }: AboutState): void {
  const described = [
    ['About.CodePushModuleDescription', moduleDescription],
    ['About.CodePushUpdateDescription', codePushPackage.description],
  ].filter(([, text]) => text);
  if (!described.length) return;
  CustomModal({
    title: t('About.CodePushUpdateDescriptionFull'),
    content: described.map(([key = '', text = '']) => line(key, text)).join('\n\n'),
    buttons: [{ text: t('Commons.Cancel'), closeModalOnPress: true }],
  });
}

export default function AboutView({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const about = useSlice(aboutSlice);
  const [screenHeight] = useState(() => Dimensions.get('window').height);
  useEffect(() => {
    dispatch(retrieveCodePushPkgInfo()).catch((error) => logger.error(error));
  }, [dispatch]);

  const { description, number, time, downloadTime } = about.codePushPackage;
  const openDescriptions = () => showDescriptions(about);
  const described = (key: string, text: string) => (
    <AboutText text={line(key, shortenedText(text, SHORT))} type="link" icon="info1" onPress={openDescriptions} />
  );
  return (
    <>
      <VantorStyledContainer style={{ padding: 0 }}>
        <ScrollArea contentContainerStyle={getAboutPageStyles('Dark').column}>
          <VantorLoginLogo screenHeight={screenHeight} />
          <AboutText text={line('About.Version', about.appVersion)} />
          <AboutText text={line('About.Build', about.appBuild)} />
          <AboutText text={line('About.Release', config.VANTOR_CONFIG_SET)} type="sectionSeparator" />

          <AboutText text={t('About.DeviceInfo')} type="header" />
          <AboutText text={joinWithoutUselessSeparators([about.systemName, about.systemVersion])} />
          <AboutText text={line('About.DeviceId', about.deviceId)} type="sectionSeparator" />

          <AboutText text={t('About.CodePush')} type="header" />
          <AboutText text={line('About.CodePushAppName', about.applicationName || t('CodePush.DefaultApp'))} />
          {about.moduleDescription ? described('About.CodePushModuleDescription', about.moduleDescription) : null}
          {description ? (
            described('About.CodePushUpdateDescription', description)
          ) : (
            <AboutText text={t('About.CodePushUpdateDescription')} />
          )}
          <AboutText
            text={line('About.CodePushUpdateNumber', number)}
            type={time || downloadTime ? 'normalText' : 'sectionSeparator'}
          />
          {time || downloadTime ? (
            <AboutText
              text={
                time ? line('About.CodePushUpdateTime', time) : line('About.CodePushUpdateDownloadTime', downloadTime)
              }
              type="sectionSeparator"
            />
          ) : null}
          <AboutText text={`Code Push Key ${CodePushService.getDefaultDeploymentKey()}`} />
          <AboutText
            text={CONTACT_PAGE_URL}
            type="link"
            onPress={() => openLink(CONTACT_PAGE_URL).catch((error) => logger.error(error))}
          />
          <AboutText text={t('About.Copyright')} type="fotterBrandingText" />
        </ScrollArea>
      </VantorStyledContainer>
      <VantorStyledFooter>
        <VantorFooterButton primary text="OK" action={() => navigation.navigate('Main')} />
      </VantorStyledFooter>
    </>
  );
}
