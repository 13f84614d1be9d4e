// A row of the table "ExChapter".
