namespace Proj_pavik;

/// <summary>Who has reached a level.</summary>
public sealed class PushRankDetail
{
    public string uid = "";
    public int level;
    public string name = "";
    public string avatar = "";
}
