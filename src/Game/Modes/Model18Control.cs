namespace Proj_pavik;

public sealed class Model18Control : ModelBaseControl<Model18Control>;
