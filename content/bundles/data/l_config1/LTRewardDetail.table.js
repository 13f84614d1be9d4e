// What packs for a limited time can hold.
