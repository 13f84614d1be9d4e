namespace Proj_pavik;

/// <summary>A row of the table "LTRewardDetail".</summary>
public sealed class LTRewardDetail : ConfigRow;
