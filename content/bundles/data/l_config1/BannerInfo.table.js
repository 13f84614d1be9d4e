// Banners of the home screen.

export const names = { UnlockStage: "Mission" };
