namespace VexaSDK;

/// <summary>The system permissions for which the player is asked.</summary>
public enum PermissionType
{
    /// <summary>Notifications.</summary>
    Push,

    /// <summary>Tracking the player across apps.</summary>
    IDFA,
}
