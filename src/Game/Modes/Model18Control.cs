namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model18Control : ModelBaseControl<Model18Control>;
