import type { Call, Flag, Id } from '../call';

/** In a list of orders. Lists fill in what their readers need. */
export interface WorkOrder {
  /** Names the order in every later request. */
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

/** Of a list of orders: its pages have names of their own. */
export interface WorkOrderPage {
  list?: WorkOrder[];
  pageNum?: Id;
  pages?: Id;
}

/** What somebody filed. `attachments` are the addresses of photos. */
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
  /** Lets the staff into the customer's house; `qrUrl` is a picture of it. Both are for nobody without the flag. */
  serviceCode?: Id;
  showServiceCode?: Flag;
  qrUrl?: string;
}

export interface WorkOrderDetail {
  status?: Id;
  apply?: WorkOrderApplication;
  handle?: WorkOrderHandling;
  service?: WorkOrderVisit;
  /** What is concerned, by its sort: 1 devices. */
  faultDetails?: { businessType?: Id; items?: { businessName?: string }[] }[];
}

export interface StaffRecord {
  id: Id;
  accountId: Id;
  userName?: string;
  phone?: Id;
}

/** A picture that was uploaded before the request it goes with. */
export interface FeedbackAttachment {
  type: 1;
  url: string;
}

interface Filing {
  /** As text. */
  type: string;
  feedDesc: string;
  attachments: FeedbackAttachment[] | null;
  houseId: Id;
}

/** Without a page: the first one. */
interface Paged {
  page?: number;
}

export interface AfterServiceApi {
  /** As a customer: those of the account. Else as one of the staff: 1 all that went through their hands, 2 what waits for them. */
  feedbackRecord: Call<Paged & ({ type: 1; platform: 1 } | { type: 1 | 2 }), WorkOrderPage | undefined>;
  /** Those with a visit, in the state that is asked for. */
  afterServiceList: Call<Paged & { status?: 1 | 2 | 3 | null }, WorkOrderPage | undefined>;
  feedbackDetail: Call<{ orderCode: Id }, WorkOrderDetail | undefined>;
  applyFeedback: Call<
    | (Filing & {
        platform: 1;
        /** The device that it is about, if there is one. */
        items: { businessId: Id; businessType: 1; remark: '' }[];
      })
    /** For a customer, by one of the staff. */
    | (Filing & { platform: 2; applyUserName: string; applyUserPhone: string; source: 1 | 2 })
  >;
  /** 1: who can take an order over, 2: who can go to a customer. */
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
  /** Begins the visit, with the number that the customer hands over. */
  abutmentService: Call<{ orderCode?: Id; serviceCode?: Id }>;
  debugClose: Call<{ orderCode: Id; serviceDesc: string; attachments: FeedbackAttachment[] | null }>;
  uploadBatch: Call<object, { url?: string }[] | undefined>;
}

declare module '..' {
  interface CloudApi extends AfterServiceApi {}
}
