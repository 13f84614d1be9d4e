namespace Proj_pavik;

/// <summary>A row of the table "InfinityWave".</summary>
public sealed class InfinityWave : ConfigRow;
