namespace Proj_pavik;

public sealed class Model19Control : ModelBaseControl<Model19Control>;
