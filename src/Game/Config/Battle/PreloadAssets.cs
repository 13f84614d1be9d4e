namespace Proj_pavik;

/// <summary>A row of the table "PreloadAssets".</summary>
public sealed class PreloadAssets : ConfigRow;
