/*
 * Puts together a notice, two contact buttons and a grid of links. The contacts come from the
 * support details, and the grid's card from the remote configuration with a built-in default
 * behind it.
 */
import { CardLayout } from '@/shop/landing/landing_model';
import { SupportDetails, type Contact } from '@/shop/shopper/session_details';
import { readEach } from '@/core/utils/read_each';
import { remoteObject } from '@/shop/config/remote_config_vemra';
import { softDeleteBottomDefault } from '@/shop/config/remote_config_defaults';
import { GridBlock } from '@/screens/landing/blocks/grid/grid_block';
import { launchUrl } from '@/platform/browser';
import { REMOVED } from './pdp_provider';
import styles from './soft_delete_widget.module.css';

/** Shown for a product that the shop has removed: contacts, and links back into the shop. */
export default function SoftDeleteWidget() {
  return (
    <div className={styles.page}>
      <h2>{REMOVED}</h2>
      <p>{"Let us know if you need any help, We'll be\nglad to assist you"}</p>
      <ContactBox title="Whatsapp Us" {...SupportDetails.chat()} />
      <ContactBox title="Email Us" {...SupportDetails.mail()} />
      <div className={styles.collections}>
        <GridBlock
          card={sections()}
          blockIndex={1}
          pageName="PDP Soft Delete"
          textUnderImage
          centreText
          headUpperCase={false}
        />
      </div>
    </div>
  );
}

function ContactBox({ title, text, link }: Contact & { title: string }) {
  return (
    <button type="button" className={styles.contact} onClick={() => void launchUrl(link)}>
      <b>{title}</b>
      {text}
    </button>
  );
}

/** The links of the remote configuration, or the usual ones if those can't be read. */
function sections(): CardLayout {
  // This covers only an entry that is null or undefined. One that exists but has the wrong form
  // goes on to the next line.
  const configured = remoteObject('soft_delete_bottom') ?? softDeleteBottomDefault;
  // The order decides: the configured card is taken if it can be read, otherwise the default moves
  // up to first place. The `!` relies on the default being readable.
  return readEach([configured, softDeleteBottomDefault], CardLayout.fromJson)[0]!;
}
