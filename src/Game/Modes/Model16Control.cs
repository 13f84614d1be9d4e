namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class Model16Control : ModelBaseControl<Model16Control>;
