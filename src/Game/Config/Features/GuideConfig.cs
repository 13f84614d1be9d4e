namespace Proj_pavik;

/// <summary>A row of the table "GuideConfig".</summary>
public sealed class GuideConfig : ConfigRow;
