namespace Proj_pavik;

/// <summary>A row of the table "BannerInfo".</summary>
public sealed class BannerInfo : ConfigRow;
