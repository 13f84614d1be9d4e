namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class TestModelControl : ModelBaseControl<TestModelControl>;
