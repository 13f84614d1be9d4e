// A row of the table "SupplyInfoEx".
