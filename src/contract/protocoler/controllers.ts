import type { Call, Id } from '../call';
import type { ButtonSet, ProtocolButtonRecord, SerialCommand } from './keys';

/** The settings of a controller's serial line, and a command to test it with. */
export interface SerialControllerConfig extends SerialCommand {
  /** The machine's address on a line shared by several. */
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
  /** What the gateway can drive. `deviceInfo` is JSON text with the settings of the controller `id`. */
  instructionProtocolType: Call<
    { gatewayId: Id; id?: Id },
    { typeList?: ProtocolTypeRecord[]; baudDate?: Id[]; addressDate?: Id[]; deviceInfo?: string } | undefined
  >;
  commonProtocolType: Call<{ gatewayId: Id }, { typeList?: ProtocolTypeRecord[] } | undefined>;
  /** Changes the controller `deviceId`, or adds one. */
  addInstructionProtocol: Call<
    { gatewayId: Id; deviceId?: Id; typeId?: Id } & SerialControllerConfig,
    NewController | undefined
  >;
  addCommonProtocol: Call<{ gatewayId: Id; typeId: Id }, NewController | undefined>;
  /** Deletes a controller of either kind. */
  deleteInstructionProtocol: Call<{ id: Id }>;

  /**
   * Sends a command once. `test` 1 tests a whole controller, and `gatewayId` is its gateway; 0 tests a key, and
   * `gatewayId` is the controller's own id.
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

  /** The keys of a controller, after changing its style if `style` is given. */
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
