import type { WebPageProps } from './contract';

export const WebPage = ({ uri, onLoad }: WebPageProps) => (
  <iframe
    src={uri}
    title={uri}
    sandbox="allow-forms allow-popups allow-same-origin allow-scripts"
    style={{ border: 0, flex: 1, width: '100%', height: '100%' }}
    onLoad={onLoad}
  />
);
