// A row of the table "SlotInfo".
