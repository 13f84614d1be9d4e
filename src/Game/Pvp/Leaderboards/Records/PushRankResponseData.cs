namespace Proj_pavik;

/// <summary>The leaderboard of a level knows that the player has reached it.</summary>
public sealed class PushRankResponseData
{
    public int code;
    public PushRankData? data;
    public string msg = "";
}
