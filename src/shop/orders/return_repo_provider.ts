import {
  getOrderProductOrderDetailApi,
  getReasonReturnApi,
  returnProdApi,
  uploadImagesApi,
} from '@/shop/backend/api_urls';
import { isJsonObject, type JsonObject } from '@/core/utils/json_record';
import { CancelReasonList } from './cancel_reason';
import {
  backendCall,
  dataMessage,
  errorOf,
  topMessage,
  type BackendCall,
} from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { saysSuccessInAnyCase } from '@/shop/backend/service_manners';
import { known } from '@/core/utils/texts';
import { fetchAnswer, lineOfOrder, type LineOfOrder } from './my_order_provider';
import { statusWord } from './order_line_items';

type LineIds = Partial<LineOfOrder>;

/** Whether a line can be returned, or why not. */
export interface Eligibility {
  message?: string;
  returnable?: number;
  error?: string;
}

/** The next steps of an accepted return, or the reason why it failed. */
export interface ReturnAnswer {
  information?: string;
  pickupInformation?: string;
  refundInformation?: string;
  /** The answer was lost, but the shop has a return for the line. Its details are unknown. */
  wasFound?: true;
  error?: string;
}

/** The calls for a return. The caller shows a failure. */
export const ReturnRepoProvider = {
  fetchReturnReasons(): Promise<CancelReasonList> {
    return fetchAnswer('Getting return reasons : ', getReasonReturnApi(), CancelReasonList);
  },

  /** `date` is the day on which the line arrived, such as "2027-02-14". */
  selDeliveryDate(line: LineIds, date: string): Promise<Eligibility> {
    return backendCall<Eligibility>({
      ...quietCall('Confirming the delivery : '),
      method: 'PUT',
      url: getOrderProductOrderDetailApi(...idsOf(line)),
      body: { delivered_date: date },
      changes: lineOfOrder(line).change(
        'the day of the delivery was saved',
        (now) => {
          if (statusWord(now) !== 'delivered') return undefined;
          const { message, returnable } = now.returnEligibility ?? {};
          return { message, returnable: returnable === 1 ? 1 : 0 };
        },
        'any',
      ),
      read({ data }) {
        const eligibility = objectIn(data, 'return_eligibility');
        return {
          message: textIn(eligibility, 'message'),
          returnable: eligibility.returnable === 1 ? 1 : 0,
        };
      },
      fail: errorOf,
    });
  },

  /**
   * If the shop confirms the return, it is accepted, even if the rest of the answer can't be read.
   */
  returnInit(line: LineIds, body: object): Promise<ReturnAnswer> {
    return backendCall<ReturnAnswer>({
      ...quietCall('Returning : '),
      method: 'PUT',
      url: returnProdApi(...idsOf(line)),
      body,
      changes: lineOfOrder(line).change(
        'your request has reached us',
        ({ isReturnInitiated }) => (isReturnInitiated === 1 ? { wasFound: true } : undefined),
        'any',
      ),
      read: ({ data }) => ({
        information: textIn(data, 'information'),
        pickupInformation: textIn(data, 'pickup_information'),
        refundInformation: textIn(data, 'refund_information'),
      }),
      fail: errorOf,
    });
  },

  /** Gives the reason if the photos could not be sent, or else undefined. */
  uploadImagesReturn(line: LineIds, photos: readonly File[]): Promise<string | undefined> {
    const body = new FormData();
    // The shop expects this type. A browser would set it by default, a phone would not.
    const type = 'application/octet-stream';
    for (const [index, photo] of photos.entries()) {
      body.append('pictures', new File([photo], `photo-${index + 1}.jpg`, { type }));
    }
    return backendCall<string | undefined>({
      ...quietCall('Return Image Upload: '),
      method: 'POST',
      url: uploadImagesApi(...idsOf(line)),
      body,
      changes: { whether: 'your photos have reached us' },
      // An empty list means that the shop has kept none of them. It may also leave out the list.
      succeeds(envelope) {
        const images = isJsonObject(envelope.data) ? envelope.data.images : [];
        return Array.isArray(images) ? images.length > 0 : saysSuccessInAnyCase(envelope);
      },
      answerText: (envelope, status) =>
        dataMessage(envelope) ?? (status === 200 ? undefined : topMessage(envelope)),
      read: () => undefined,
      fail: ({ text }) => text || FAILURE_TEXT,
    });
  },
};

const quietCall = (label: string) =>
  ({
    label,
    quiet: true,
    recordTimeout: false,
    succeeds: saysSuccessInAnyCase,
    answerText: topMessage,
  }) satisfies Partial<BackendCall<unknown>>;

const idsOf = ({ orderId = 0, orderDetailId = 0 }: LineIds) => [orderId, orderDetailId] as const;

function objectIn(value: unknown, key: string): JsonObject {
  const found = isJsonObject(value) ? value[key] : undefined;
  return isJsonObject(found) ? found : {};
}

/** The text under a key; undefined if the value is no text. */
function textIn(value: unknown, key: string): string | undefined {
  const found = isJsonObject(value) ? value[key] : undefined;
  return typeof found === 'string' ? known(found) : undefined;
}
