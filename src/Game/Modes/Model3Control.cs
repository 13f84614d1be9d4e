namespace Proj_pavik;

public sealed class Model3Control : ModelBaseControl<Model3Control>;
