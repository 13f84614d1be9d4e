namespace Proj_pavik;

public sealed class ActivitySystem : RichControlBase<ActivitySystem>;
