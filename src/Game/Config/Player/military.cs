namespace Proj_pavik;

/// <summary>A row of the table "military".</summary>
public sealed class military : ConfigRow;
