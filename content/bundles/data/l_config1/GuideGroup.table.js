// A row of the table "GuideGroup".
