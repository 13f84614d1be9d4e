namespace Proj_pavik;

/// <summary>A row of the table "MedalTime".</summary>
public sealed class MedalTime : ConfigRow;
