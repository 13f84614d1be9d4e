namespace Proj_pavik;

public sealed class Model23Control : ModelBaseControl<Model23Control>;
