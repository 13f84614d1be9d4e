namespace Proj_pavik;

/// <summary>A row of the table "MedalExp".</summary>
public sealed class MedalExp : ConfigRow;
