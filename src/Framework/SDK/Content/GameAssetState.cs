namespace VexaSDK;

/// <summary>Where the pack of a game's resources is.</summary>
public enum GameAssetState
{
    Missing,

    /// <summary>Here, or never delivered apart from the application.</summary>
    Ready,

    Downloading,
}
