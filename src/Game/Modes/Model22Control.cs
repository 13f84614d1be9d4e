namespace Proj_pavik;

public sealed class Model22Control : ModelBaseControl<Model22Control>;
