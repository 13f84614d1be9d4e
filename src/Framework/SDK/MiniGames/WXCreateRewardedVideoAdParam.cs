namespace VexaSDK;

/// <summary>A video that is watched for a reward.</summary>
/// <param name="multiton">Each request gets a video of its own.</param>
public sealed record WXCreateRewardedVideoAdParam(string adUnitId, bool multiton);
