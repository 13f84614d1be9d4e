namespace Proj_pavik;

/// <summary>A row of the table "EndlessLevel".</summary>
public sealed class EndlessLevel : ConfigRow;
