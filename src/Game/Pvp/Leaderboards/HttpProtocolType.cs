namespace Proj_pavik;

/// <summary>The kinds of requests to the leaderboards of the endless levels. Requests that every game has are in the framework.</summary>
public enum HttpProtocolType
{
    Rank_Upload = 1101,
    Rank_Query = 1102,
}
