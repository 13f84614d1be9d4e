namespace Proj_pavik;

/// <summary>The answer to a <see cref="PushRankRequestData"/>: the leaderboard knows that the player has reached the level.</summary>
public sealed class PushRankResponseData
{
    public int code;
    public PushRankData? data;
    public string msg = "";
}
