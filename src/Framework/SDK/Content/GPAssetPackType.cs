namespace VexaSDK;

/// <summary>How the platform's store delivers a game's resources.</summary>
public enum GPAssetPackType
{
    /// <summary>With the application itself.</summary>
    Disable,

    /// <summary>In a pack that is installed with the application.</summary>
    InstallTime,

    /// <summary>In a pack that follows on its own.</summary>
    FastFollow,

    /// <summary>In a pack that the game asks for.</summary>
    Ondemand,
}
