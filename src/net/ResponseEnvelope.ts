/** What every answer of the server is wrapped in. */
export interface ResponseEnvelope {
  /** 1 when the call worked; "1" and true count too. */
  success: number | string | boolean;
  data?: unknown;
  /** Its text is what the player reads. */
  errorCode?: string | undefined;
  /** For the log. */
  errorMSG?: string;
  errorDetail?: string;
  /** Shown to the player as it stands. */
  alertMsg?: string | undefined;
}
