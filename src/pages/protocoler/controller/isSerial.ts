/** Whether controllers under such a gateway write to a serial line; others send codes that they have learned. */
export const isSerial = (attributeType?: string) => attributeType === 'instruction-protocol-gateway';
