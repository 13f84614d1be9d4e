namespace Proj_pavik;

/// <summary>The player's place in the order in which players have reached a level.</summary>
public sealed class PushRankData
{
    public string category = "";
    public int number;
    public string result = "";
}
