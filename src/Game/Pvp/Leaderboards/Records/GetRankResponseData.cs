namespace Proj_pavik;

/// <summary>The answer to a <see cref="GetRankRequestData"/>, with a page of a leaderboard.</summary>
public sealed class GetRankResponseData
{
    public GetRankData? data;
}
