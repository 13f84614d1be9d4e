namespace VexaSDK;

/// <summary>The settings for a rewarded video.</summary>
/// <param name="multiton">Whether each request gets its own video.</param>
public sealed record WXCreateRewardedVideoAdParam(string adUnitId, bool multiton);
