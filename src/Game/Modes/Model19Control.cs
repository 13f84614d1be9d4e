namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model19Control : ModelBaseControl<Model19Control>;
