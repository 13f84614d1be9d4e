// A row of the table "ContinueReChargeConfig".
