namespace VexaSDK;

/// <summary>A strip of advertisements at the edge of the screen.</summary>
/// <param name="adIntervals">Seconds until the next one takes its place.</param>
public sealed record WXCreateBannerAdParam(string adUnitId, int adIntervals, int FixedHeight, WXCreateBannerAdParam.Style style)
{
    public readonly record struct Style(int left, int top, int width, int height);
}
