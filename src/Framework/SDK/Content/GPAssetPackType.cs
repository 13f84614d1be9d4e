namespace VexaSDK;

/// <summary>The ways in which the platform's store delivers a game's resources.</summary>
public enum GPAssetPackType
{
    /// <summary>The resources are part of the application.</summary>
    Disable,

    /// <summary>The resources are in a pack that is installed together with the application.</summary>
    InstallTime,

    /// <summary>The resources are in a pack that is downloaded automatically after the installation.</summary>
    FastFollow,

    /// <summary>The resources are in a pack that is only downloaded when the game requests it.</summary>
    Ondemand,
}
