namespace Proj_pavik;

/// <summary>A row of the table "GameHistory".</summary>
public sealed class GameHistory : ConfigRow;
