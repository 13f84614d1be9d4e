namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model3Control : ModelBaseControl<Model3Control>;
