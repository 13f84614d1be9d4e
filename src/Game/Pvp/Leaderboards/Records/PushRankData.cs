namespace Proj_pavik;

/// <summary>As how many-th the player has reached a level.</summary>
public sealed class PushRankData
{
    public string category = "";
    public int number;
    public string result = "";
}
