namespace Proj_pavik;

/// <summary>A row of the table "NewInfinityConfig".</summary>
public sealed class NewInfinityConfig : ConfigRow;
