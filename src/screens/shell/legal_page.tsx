import { usePageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';
import { sitePage } from '@/shop/navigation/site_pages';

interface LegalPageProps {
  title: string;
  label?: string;
  path: string;
}

/** A link to a page with the shop's terms, for use within a sentence. */
export function LegalPage({ title, label = title, path }: LegalPageProps) {
  const context = usePageContext();
  return (
    <button type="button" onClick={() => void routePushTo(context, sitePage(title, path))}>
      {label}
    </button>
  );
}

export const PrivacyPolicy = () => <LegalPage title="Privacy Policy" path="/security-privacy" />;
