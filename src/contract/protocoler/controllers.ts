import type { Call, Id } from '../call';
import type { ButtonSet, ProtocolButtonRecord, SerialCommand } from './keys';

/** How a controller is connected, and a command that its machine would understand. */
export interface SerialControllerConfig extends SerialCommand {
  /** On the line that it shares with others. */
  address?: Id;
}

interface ProtocolTypeRecord {
  typeId: Id;
  typeName: string;
}

/** A new controller. Its brand "OTHER" has no keys but those that people add. */
export interface NewController {
  id?: Id;
  name?: string;
  brand?: string;
}

type Added = { button?: ProtocolButtonRecord } | undefined;

export interface ControllersApi {
  /** What the gateway `gatewayId` can drive, and how its controller `id` is set: JSON text. */
  instructionProtocolType: Call<
    { gatewayId: Id; id?: Id },
    { typeList?: ProtocolTypeRecord[]; baudDate?: Id[]; addressDate?: Id[]; deviceInfo?: string } | undefined
  >;
  commonProtocolType: Call<{ gatewayId: Id }, { typeList?: ProtocolTypeRecord[] } | undefined>;
  /** Changes the controller `deviceId`, or makes a new one. */
  addInstructionProtocol: Call<
    { gatewayId: Id; deviceId?: Id; typeId?: Id } & SerialControllerConfig,
    NewController | undefined
  >;
  addCommonProtocol: Call<{ gatewayId: Id; typeId: Id }, NewController | undefined>;
  /** Of either kind. */
  deleteInstructionProtocol: Call<{ id: Id }>;

  /**
   * Sends a command once. `test`: 1 for a whole controller, whose `gatewayId` that is; 0 for one of its keys, where the
   * controller's own id stands there.
   */
  testSendCmd: Call<
    {
      test: 0 | 1;
      btn?: Id;
      gatewayId: Id;
      typeId?: Id;
      buttonId?: Id;
      instructionProtocolStyleButtonId?: Id;
    } & SerialControllerConfig
  >;

  /** The keys of a controller; with `style` it gets that first. */
  initStyleInstructionProtocol: Call<
    { deviceId: Id; style?: number },
    (ButtonSet & { baudDate?: Id[]; typeId?: Id }) | undefined
  >;
  saveInstructionProtocolButton: Call<{ deviceId: Id; style: number } & Partial<ProtocolButtonRecord>, Added>;
  addProtocolButton: Call<{ deviceId: Id; gatewayId: Id; style: number }, Added>;
  deleteProtocolButton: Call<{ deviceId: Id; buttonId: Id; style: number }>;

  initStyleCommonProtocol: Call<{ deviceId: Id; style?: number }, ButtonSet | undefined>;
  addCommonProtocolButton: Call<{ deviceId: Id; gatewayId: Id; style: number }, Added>;
  deleteCommonProtocolButton: Call<{ deviceId: Id; buttonId: Id }>;
  updateCommonProtocolButton: Call<{ buttonId: Id; name: string }>;
  /** Answers once the gateway has heard a key of a real remote. */
  bindCommonProtocolButton: Call<{ deviceId: Id; buttonId: Id }>;
}

declare module '..' {
  interface CloudApi extends ControllersApi {}
}
