namespace Proj_pavik;

/// <summary>One place of a leaderboard.</summary>
public sealed class RankStruct
{
    public RankExtendedData? ext;
    public int score;
    public int no;
}
