namespace Proj_pavik;

[StandIn("home screen")]
public sealed class EmailControl : RichControlBase<EmailControl>;
