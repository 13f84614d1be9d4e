namespace Proj_pavik;

/// <summary>One place on a leaderboard.</summary>
public sealed class RankStruct
{
    public RankExtendedData? ext;
    public int score;
    public int no;
}
