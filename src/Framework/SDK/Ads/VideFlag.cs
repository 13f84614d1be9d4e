namespace VexaSDK;

/// <summary>What a rewarded video is watched for.</summary>
public enum VideFlag
{
    /// <summary>A reward.</summary>
    Flag1 = 0,

    /// <summary>Flying on after the ship was lost.</summary>
    Flag2 = 1,

    /// <summary>Something that is locked.</summary>
    Flag3 = 2,
}
