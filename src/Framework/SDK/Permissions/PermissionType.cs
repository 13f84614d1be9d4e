namespace VexaSDK;

/// <summary>What only the player can allow.</summary>
public enum PermissionType
{
    /// <summary>Notifications.</summary>
    Push,

    /// <summary>Recognising him in other apps.</summary>
    IDFA,
}
