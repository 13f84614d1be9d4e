namespace Proj_pavik;

/// <summary>A row of the table "Fortunewheel".</summary>
public sealed class Fortunewheel : ConfigRow;
