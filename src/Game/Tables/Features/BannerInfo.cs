namespace Proj_pavik;

/// <summary>A window that is shown together with an advertising banner. If there are several rows for the same window, the first one counts.</summary>
/// <remarks>Nothing reads UnlockStage.</remarks>
public sealed class BannerInfo : ConfigRow
{
    public string UIName = "";

    /// <summary>The mission that the player must reach before the banner is shown.</summary>
    public int UnlockStage;
}
