namespace Proj_pavik;

/// <summary>One place of it.</summary>
public sealed class RRQDD
{
    public RRQDD_EXT? ext;
    public int score;
    public int no;
}
