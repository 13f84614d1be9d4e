using Ferrox.Net;

namespace Proj_pavik;

/// <summary>The request that sends a score to a leaderboard.</summary>
public sealed class SendRankRequestData : IRequesData
{
    public string name = "";
    public int category;
    public bool incr;
    public string uid = "";
    public int score;
    public RankExtendedData? ext;
}
