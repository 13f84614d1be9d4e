namespace VexaSDK;

/// <summary>Tells something of a button for rewarded videos that is so or not.</summary>
public sealed class VideoBtnEvent : EngineEvent<bool>;
