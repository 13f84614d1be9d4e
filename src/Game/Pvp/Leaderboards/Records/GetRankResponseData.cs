namespace Proj_pavik;

/// <summary>A page of a leaderboard.</summary>
public sealed class GetRankResponseData
{
    public GetRankData? data;
}
