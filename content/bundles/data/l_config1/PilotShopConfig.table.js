// Packs of the pilots' shop.
