namespace Proj_pavik;

/// <summary>Whose score it is.</summary>
public sealed class RRUDD
{
    public string nickName = "";
    public int score;
    public string uid = "";
}
