namespace Proj_pavik;

/// <summary>How a player fares, told again and again.</summary>
public sealed class PvpPlayerInfo
{
    public int curScore;

    /// <summary>Percent of the health.</summary>
    public float curHpPer;

    public bool isDie;
}
