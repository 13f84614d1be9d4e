namespace Proj_pavik;

[StandIn("events")]
public sealed class ActivitySystem : RichControlBase<ActivitySystem>;
