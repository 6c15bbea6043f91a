import { useEffect, useState } from 'react';
import { useAppDispatch, useSlice } from '../../../base/hooks';
import { getLanguages, t } from '../../../base/texts';
import { LoadingOverlay } from '../../../components/LoadingOverlay';
import { VantorFooterButton } from '../../../components/VantorFooterButton';
import { VantorPicker } from '../../../components/VantorPicker';
import { VantorStyledContent } from '../../../components/VantorStyledContent';
import { VantorStyledFooter } from '../../../components/VantorStyledFooter';
import { clear, exportLanguage } from './actions';
import { languageExportSlice } from './slice';

const readLanguages = () => [
  { key: '', value: '', label: t('LanguageExport.Default') },
  ...getLanguages().map((code) => ({ key: code, value: code, label: code })),
];

export default function LanguageExportView() {
  const dispatch = useAppDispatch();
  const { loading, language } = useSlice(languageExportSlice);
  const [languages] = useState(readLanguages);
  useEffect(() => () => void dispatch(clear()), [dispatch]);
  return (
    <>
      <VantorStyledContent contentContainerStyle={{ padding: 20 }}>
        <VantorPicker
          contentDescription={t('LanguageExport.SelectLanguage')}
          selectedValue={language}
          onValueChange={(code) => dispatch(languageExportSlice.actions.SELECT_LANGUAGE({ language: String(code) }))}
        >
          {languages}
        </VantorPicker>
      </VantorStyledContent>
      <VantorStyledFooter>
        <VantorFooterButton
          primary
          text={t('LanguageExport.ExportButton')}
          disabled={loading > 0}
          action={() => dispatch(exportLanguage())}
        />
      </VantorStyledFooter>
      <LoadingOverlay loading={loading} />
    </>
  );
}
