namespace VexaSDK;

/// <summary>An event of a button for rewarded videos, with a bool as its argument.</summary>
public sealed class VideoBtnEvent : EngineEvent<bool>;
