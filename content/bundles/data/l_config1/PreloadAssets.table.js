// Templates that are loaded ahead of the home scene and of every battle.
