namespace Proj_pavik;

public sealed class Model2Control : ModelBaseControl<Model2Control>;
