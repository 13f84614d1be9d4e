namespace Proj_pavik;

/// <summary>A window during which the banner is shown; of several rows for one window the first counts.</summary>
/// <remarks>Nothing reads UnlockStage.</remarks>
public sealed class BannerInfo : ConfigRow
{
    public string UIName = "";

    /// <summary>The mission from which on it is shown.</summary>
    public int UnlockStage;
}
