namespace Proj_pavik;

/// <summary>A row of the table "PlayerRankUp".</summary>
public sealed class PlayerRankUp : ConfigRow;
