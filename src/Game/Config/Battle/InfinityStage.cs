namespace Proj_pavik;

/// <summary>A row of the table "InfinityStage".</summary>
public sealed class InfinityStage : ConfigRow;
