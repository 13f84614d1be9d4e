namespace VexaSDK;

/// <summary>The settings for a banner, an advertisement at the edge of the screen.</summary>
/// <param name="adIntervals">The seconds until the next advertisement replaces it.</param>
public sealed record WXCreateBannerAdParam(string adUnitId, int adIntervals, int FixedHeight, WXCreateBannerAdParam.Style style)
{
    public readonly record struct Style(int left, int top, int width, int height);
}
