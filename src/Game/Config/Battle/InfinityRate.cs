namespace Proj_pavik;

/// <summary>A row of the table "InfinityRate".</summary>
public sealed class InfinityRate : ConfigRow;
