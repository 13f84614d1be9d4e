// A row of the table "EventOption".
