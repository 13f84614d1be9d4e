namespace Proj_pavik;

/// <summary>The player who has reached a level.</summary>
public sealed class PushRankDetail
{
    public string uid = "";
    public int level;
    public string name = "";
    public string avatar = "";
}
