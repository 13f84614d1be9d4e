namespace Proj_pavik;

/// <summary>The missions of the chapters.</summary>
public sealed class Model1Control : ModelBaseControl<Model1Control>;
