// The supply boxes of the shop.
