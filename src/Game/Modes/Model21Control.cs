namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model21Control : ModelBaseControl<Model21Control>;
