// A row of the table "SlotUnock".
