namespace Proj_pavik;

/// <summary>A row of the table "EndlessMapPos".</summary>
public sealed class EndlessMapPos : ConfigRow;
