namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model1Control : ModelBaseControl<Model1Control>;
