namespace VexaSDK;

/// <summary>How players are asked what they think of the game; an online parameter chooses.</summary>
public enum EvaluateUIType
{
    Close = 0,

    /// <summary>Three buttons.</summary>
    old = 1,

    /// <summary>A row of stars, as all others but the next.</summary>
    new2Point4 = 2,

    new2Point5 = 3,

    /// <summary>A question with yes and no.</summary>
    new2Point51 = 4,

    /// <summary>With a reward, in a view of the game's own, as the next.</summary>
    new3Point4 = 5,

    new3Point5 = 6,
    new2Point1 = 7,
}
