namespace VexaSDK;

/// <summary>The ways in which players are asked for a rating, of which an online parameter chooses one.</summary>
public enum EvaluateUIType
{
    Close = 0,

    /// <summary>The player chooses one of three buttons.</summary>
    old = 1,

    /// <summary>The player chooses a number of stars. The same applies to new2Point5 and new2Point1.</summary>
    new2Point4 = 2,

    new2Point5 = 3,

    /// <summary>A question with the answers yes and no.</summary>
    new2Point51 = 4,

    /// <summary>The player gets a reward for a good rating. The game has its own window for this. The same applies to new3Point5.</summary>
    new3Point4 = 5,

    new3Point5 = 6,
    new2Point1 = 7,
}
