namespace Proj_pavik;

/// <summary>A row of the table "NewInfinityPass".</summary>
public sealed class NewInfinityPass : ConfigRow;
