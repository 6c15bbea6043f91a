import { prepareZXingModule } from 'barcode-detector/ponyfill';
import readerBinary from 'zxing-wasm/reader/zxing_reader.wasm';

// Browsers that cannot read codes themselves use this reader. Left alone it would fetch its binary from a stranger.
prepareZXingModule({ overrides: { locateFile: () => String(readerBinary) } });

export { default } from './CodeCamera';
