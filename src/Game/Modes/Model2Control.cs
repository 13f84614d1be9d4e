namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model2Control : ModelBaseControl<Model2Control>;
