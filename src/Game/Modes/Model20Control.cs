namespace Proj_pavik;

public sealed class Model20Control : ModelBaseControl<Model20Control>;
