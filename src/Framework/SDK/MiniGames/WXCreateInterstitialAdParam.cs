namespace VexaSDK;

/// <summary>An advertisement between two parts of the game.</summary>
public sealed record WXCreateInterstitialAdParam(string adUnitId);
