namespace Proj_pavik;

/// <summary>A row of the table "Wingman".</summary>
public sealed class Wingman : ConfigRow;
