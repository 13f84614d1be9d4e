namespace VexaSDK;

/// <summary>Where the player stands with the reward for being recognised in other apps.</summary>
public enum IDFAEnterState
{
    /// <summary>The device has nothing to recognise him by.</summary>
    NoIDFA = 0,

    /// <summary>He does not allow it.</summary>
    NoOpenIDFA = 1,

    NoReceiveAward = 2,
    ReceiveAward = 3,
}
