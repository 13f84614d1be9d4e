namespace Proj_pavik;

/// <summary>A row of the table "UniversalDrawConfig".</summary>
public sealed class UniversalDrawConfig : ConfigRow;
