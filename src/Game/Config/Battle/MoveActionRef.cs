namespace Proj_pavik;

/// <summary>A row of the table "MoveActionRef".</summary>
public sealed class MoveActionRef : ConfigRow;
