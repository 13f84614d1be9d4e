namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class RougeModelControl : ModelBaseControl<RougeModelControl>;
