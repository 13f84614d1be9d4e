namespace VexaSDK;

/// <summary>Whether the player has permitted tracking across apps, and has taken the reward for it.</summary>
public enum IDFAEnterState
{
    /// <summary>The device has no id for tracking.</summary>
    NoIDFA = 0,

    /// <summary>The player has not permitted tracking.</summary>
    NoOpenIDFA = 1,

    NoReceiveAward = 2,
    ReceiveAward = 3,
}
