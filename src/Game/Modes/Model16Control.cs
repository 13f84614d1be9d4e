namespace Proj_pavik;

public sealed class Model16Control : ModelBaseControl<Model16Control>;
