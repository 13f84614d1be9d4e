namespace Proj_pavik;

/// <summary>A row of the table "GuideGroup".</summary>
public sealed class GuideGroup : ConfigRow;
