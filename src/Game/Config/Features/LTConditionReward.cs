namespace Proj_pavik;

/// <summary>A row of the table "LTConditionReward".</summary>
public sealed class LTConditionReward : ConfigRow;
