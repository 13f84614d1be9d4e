namespace Proj_pavik;

/// <summary>One place on a leaderboard of the endless levels.</summary>
public sealed class RRQDD
{
    public RRQDD_EXT? ext;
    public int score;
    public int no;
}
