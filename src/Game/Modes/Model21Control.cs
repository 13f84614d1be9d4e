namespace Proj_pavik;

public sealed class Model21Control : ModelBaseControl<Model21Control>;
