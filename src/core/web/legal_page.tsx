import { usePageContext } from '@/core/navigation/navigator/page_context';
import { WebViewContainer } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { webAddress } from './web_address';

interface LegalPageProps {
  title: string;
  label?: string;
  path: string;
}

/** The way to a page of the shop's rules, within a sentence. */
export function LegalPage({ title, label = title, path }: LegalPageProps) {
  const context = usePageContext();
  const url = webAddress(`${path}?view=app`);
  return (
    <button
      type="button"
      onClick={() => void routePushTo(context, WebViewContainer({ url, title }))}
    >
      {label}
    </button>
  );
}

export const PrivacyPolicy = () => <LegalPage title="Privacy Policy" path="/security-privacy" />;
