using Ferrox.Net;

namespace Proj_pavik;

/// <summary>The request that tells a leaderboard that the player has reached a level.</summary>
public sealed class PushRankRequestData : IRequesData
{
    public string category = "";
    public PushRankDetail? detail;
}
