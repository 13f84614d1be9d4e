namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model22Control : ModelBaseControl<Model22Control>;
