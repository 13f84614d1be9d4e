namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model17Control : ModelBaseControl<Model17Control>;
