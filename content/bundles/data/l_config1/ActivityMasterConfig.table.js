// A row of the table "ActivityMasterConfig".
