namespace VexaSDK;

/// <summary>The settings for an interstitial, an advertisement between two parts of the game.</summary>
public sealed record WXCreateInterstitialAdParam(string adUnitId);
