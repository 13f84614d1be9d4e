namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model23Control : ModelBaseControl<Model23Control>;
