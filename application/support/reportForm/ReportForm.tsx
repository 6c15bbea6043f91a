import type { ReactNode } from 'react';
import { View } from 'react-native';
import { EVENT_CATEGORIES } from '../../../base/statistics';
import type { AppDispatch, AppThunk } from '../../../base/store';
import { t } from '../../../base/texts';
import { LoadingOverlay } from '../../../components/LoadingOverlay';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchables';
import { Fonts, themedStyles, useTheme } from '../../../components/theme';
import { VantorFilePicker } from '../../../components/VantorFilePicker';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorFormCheckbox } from '../../../components/VantorFormCheckbox';
import { VantorFormInput } from '../../../components/VantorFormInput';
import { VantorFormInputMultiline } from '../../../components/VantorFormInputMultiline';
import { VantorStyledContent } from '../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import type { LocalFile } from '../../../device/upload';
import type { ReportTexts } from './messages';
import type { ReportState } from './state';

interface ReportFormProps {
  readonly texts: ReportTexts;
  readonly state: ReportState;
  readonly dispatch: AppDispatch;
  readonly actions: {
    readonly updateInput: (name: 'subject' | 'content', value: string) => AppThunk;
    readonly switchAttachLogsCheckbox: () => AppThunk;
    readonly pickFiles: () => AppThunk<unknown>;
    readonly startAnew: () => AppThunk;
    readonly deleteFile: (file: Pick<LocalFile, 'name'>) => AppThunk;
  };
  readonly send: () => AppThunk<unknown>;
  /** The rows that say what the report is about. */
  readonly about: ReactNode;
  /** More rows, below the text. */
  readonly children?: ReactNode;
}

const labelled = (key: string) => `${t(key)}:`;

const getBackAgainStyles = themedStyles((colors) => ({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    paddingTop: 8,
    paddingHorizontal: 10,
    columnGap: 8,
  },
  text: { fontFamily: Fonts.Ondrea, fontSize: 15, color: colors.text },
  button: { minHeight: 44, justifyContent: 'center' },
  link: { fontFamily: Fonts.OndreaBold, fontSize: 15, color: colors.text, textDecorationLine: 'underline' },
}));

function BackAgain({ onStartAnew }: { readonly onStartAnew: () => void }) {
  const styles = getBackAgainStyles(useTheme());
  return (
    <View style={styles.line}>
      <Text style={styles.text}>{t('FeedbackView.BackAgain')}</Text>
      <Touchable style={styles.button} onPress={onStartAnew}>
        <Text style={styles.link}>{t('FeedbackView.StartAnew')}</Text>
      </Touchable>
    </View>
  );
}

/** A report to the people behind the app: what it is about, what happened, the log, and pictures. */
export function ReportForm({ texts, state, dispatch, actions, send, about, children }: ReportFormProps) {
  const { loading, inputs } = state;
  const { subject, content, attachLogs, files } = inputs;
  return (
    <>
      <VantorStyledContent>
        {state.isBack && <BackAgain onStartAnew={() => dispatch(actions.startAnew())} />}
        <VantorFormInput
          label={labelled(`${texts}.Subject`)}
          value={subject.value}
          valid={!subject.errorText}
          invalidText={subject.errorText}
          onChangeText={(text) => dispatch(actions.updateInput('subject', text))}
          blurOnSubmit={false}
        />
        {about}
        <VantorFormInputMultiline
          label={labelled(`${texts}.Content`)}
          value={content.value}
          errorText={content.errorText}
          onChangeText={(text) => dispatch(actions.updateInput('content', text))}
        />
        {children}
        <VantorFormCheckbox
          label={labelled(`${texts}.AttachLogs`)}
          checked={attachLogs.value}
          onPress={() => dispatch(actions.switchAttachLogsCheckbox())}
        />
        <VantorFilePicker
          label={labelled('Commons.Files')}
          files={files}
          noSelectionText={t(`${texts}.NoFiles`)}
          buttonText={t(`${texts}.AttachFiles`)}
          onButtonPress={() => dispatch(actions.pickFiles())}
          onItemDeletePress={(file) => dispatch(actions.deleteFile(file))}
        />
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t(`${texts}.Send`)}
          disabled={loading > 0}
          trackingCategory={EVENT_CATEGORIES.GENERAL}
          action={() => dispatch(send())}
        />
      </VantorStyledFooter>
      <LoadingOverlay loading={loading} />
    </>
  );
}
