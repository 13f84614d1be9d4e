// A row of the table "ActPiecePay".
