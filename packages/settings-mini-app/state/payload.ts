export const withPayload = <Payload>(payload: Payload) => ({ payload });
export const withoutPayload = () => withPayload(null);
