namespace Proj_pavik;

/// <summary>A row of the table "ActPieceMission".</summary>
public sealed class ActPieceMission : ConfigRow;
