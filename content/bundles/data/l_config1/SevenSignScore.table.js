// A row of the table "SevenSignScore".
