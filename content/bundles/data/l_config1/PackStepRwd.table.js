// Packs that are bought one after another.
