namespace VexaSDK;

/// <summary>The state of the pack with a game's resources.</summary>
public enum GameAssetState
{
    Missing,

    /// <summary>The pack is on this device, or the resources are part of the application.</summary>
    Ready,

    Downloading,
}
