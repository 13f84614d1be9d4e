namespace Proj_pavik;

public sealed class Model17Control : ModelBaseControl<Model17Control>;
