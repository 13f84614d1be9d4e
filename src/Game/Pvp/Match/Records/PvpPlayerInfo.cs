namespace Proj_pavik;

/// <summary>Message to the other player in a match, sent again and again: the sender's score and health.</summary>
public sealed class PvpPlayerInfo
{
    public int curScore;

    /// <summary>The health that the ship has left, in percent.</summary>
    public float curHpPer;

    public bool isDie;
}
