namespace VexaSDK;

/// <summary>The purposes of a rewarded video: what the player gets for it.</summary>
public enum VideFlag
{
    /// <summary>The player gets a reward.</summary>
    Flag1 = 0,

    /// <summary>The player can continue after the ship was lost.</summary>
    Flag2 = 1,

    /// <summary>Something is unlocked for the player.</summary>
    Flag3 = 2,
}
