import type { Call, Flag, Id } from '../call';

/** An order in a list. Which fields are there depends on the list. */
export interface WorkOrder {
  /** Identifies the order in later requests. */
  orderCode?: string;
  /** 1 the app, 2 a device, 100 anything else. */
  type?: Id;
  /** 0 new, 1 waits for a visit, 2 the visit is going on, 3 done. */
  status?: Id;
  /** 1 a customer's report, 2 the staff's own, 3 from the app. */
  source?: Id;
  applyUserName?: string;
  applyUserPhone?: string;
  feedDesc?: string;
  createTime?: Id;
  houseName?: string;
  houseAddress?: string;
  /** When the visit is, in words. */
  serviceDateString?: string;
}

/** Unlike `Page`, the fields for its pages have other names. */
export interface WorkOrderPage {
  list?: WorkOrder[];
  pageNum?: Id;
  pages?: Id;
}

/** What was reported. `attachments` are the addresses of photos. */
export type WorkOrderApplication = Omit<WorkOrder, 'orderCode' | 'status' | 'serviceDateString'> & {
  attachments?: string[];
};

export interface WorkOrderHandling {
  /** 1 handled, 2 declined. */
  handleResult?: Id;
  handleDesc?: string;
  handleUserName?: string;
  /** In words. */
  handleTime?: string;
  attachments?: string[];
}

export interface WorkOrderVisit {
  serviceDateString?: string;
  serviceUserName?: string;
  serviceUserPhone?: string;
  serviceAddress?: string;
  serviceDesc?: string;
  attachments?: string[];
  completeTime?: Id;
  /** Lets the engineer into the customer's house; `qrUrl` is its QR code. Only shown with `showServiceCode`. */
  serviceCode?: Id;
  showServiceCode?: Flag;
  qrUrl?: string;
}

export interface WorkOrderDetail {
  status?: Id;
  apply?: WorkOrderApplication;
  handle?: WorkOrderHandling;
  service?: WorkOrderVisit;
  /** What has the fault, by type: 1 devices. */
  faultDetails?: { businessType?: Id; items?: { businessName?: string }[] }[];
}

export interface StaffRecord {
  id: Id;
  accountId: Id;
  userName?: string;
  phone?: Id;
}

/** A picture that was uploaded before this request. */
export interface FeedbackAttachment {
  type: 1;
  url: string;
}

interface Filing {
  /** 1, 2 or 100 as text. */
  type: string;
  feedDesc: string;
  attachments: FeedbackAttachment[] | null;
  houseId: Id;
}

/** The first page if left out. */
interface Paged {
  page?: number;
}

export interface AfterServiceApi {
  /** For customers, all their orders. For staff: `type` 1 the orders they have handled, 2 those assigned to them. */
  feedbackRecord: Call<Paged & ({ type: 1; platform: 1 } | { type: 1 | 2 }), WorkOrderPage | undefined>;
  /** Orders with a visit, in the given state. */
  afterServiceList: Call<Paged & { status?: 1 | 2 | 3 | null }, WorkOrderPage | undefined>;
  feedbackDetail: Call<{ orderCode: Id }, WorkOrderDetail | undefined>;
  applyFeedback: Call<
    | (Filing & {
        platform: 1;
        /** The device with the fault, if it's about one. */
        items: { businessId: Id; businessType: 1; remark: '' }[];
      })
    /** Reported by staff for a customer. */
    | (Filing & { platform: 2; applyUserName: string; applyUserPhone: string; source: 1 | 2 })
  >;
  /** 1: staff who can take over an order, 2: engineers who can visit a customer. */
  afterStaffList: Call<{ businessType: 1 | 2 }, StaffRecord[] | undefined>;
  feedbackAppoint: Call<{ orderCode: Id; appointAccountId: Id }>;
  handleFeedback: Call<{
    orderCode: Id;
    handleResult: 1 | 2;
    handleDesc: string;
    attachments: FeedbackAttachment[] | null;
  }>;
  requestDebug: Call<{
    orderCode: Id;
    serviceAccountId: Id;
    /** In words. */
    serviceDate: string;
    serviceAddress: string;
    serviceDesc: string;
    attachments: FeedbackAttachment[] | null;
  }>;
  /** Begins the visit with the number that the customer tells the engineer. */
  abutmentService: Call<{ orderCode?: Id; serviceCode?: Id }>;
  debugClose: Call<{ orderCode: Id; serviceDesc: string; attachments: FeedbackAttachment[] | null }>;
  uploadBatch: Call<object, { url?: string }[] | undefined>;
}

declare module '..' {
  interface CloudApi extends AfterServiceApi {}
}
