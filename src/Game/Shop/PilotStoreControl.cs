namespace Proj_pavik;

public sealed class PilotStoreControl : RichControlBase<PilotStoreControl>;
