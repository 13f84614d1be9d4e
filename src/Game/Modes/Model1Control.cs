namespace Proj_pavik;

public sealed class Model1Control : ModelBaseControl<Model1Control>;
