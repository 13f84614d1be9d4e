namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model20Control : ModelBaseControl<Model20Control>;
