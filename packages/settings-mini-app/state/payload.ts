export const withPayload = <Payload>(payload: Payload) => ({ payload });
