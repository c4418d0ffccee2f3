/** The envelope of every answer. */
export interface ResponseEnvelope {
  /** 1 when the call was accepted; "1" and true count too. */
  success: number | string | boolean;
  data?: unknown;
  /** Code of the text that the player reads. */
  errorCode?: string | undefined;
  /** A message for the log, which the player does not see. */
  errorMSG?: string;
  errorDetail?: string;
  /** Text that is shown to the player unchanged. */
  alertMsg?: string | undefined;
}
