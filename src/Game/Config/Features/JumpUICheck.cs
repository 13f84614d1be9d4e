namespace Proj_pavik;

/// <summary>A row of the table "JumpUICheck".</summary>
public sealed class JumpUICheck : ConfigRow;
