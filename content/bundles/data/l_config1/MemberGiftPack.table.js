// Packs of members, with their privileges.
