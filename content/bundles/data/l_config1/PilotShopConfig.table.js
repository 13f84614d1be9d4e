// A row of the table "PilotShopConfig".
