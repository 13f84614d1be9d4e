namespace Proj_pavik;

/// <summary>What the endless lane's leaderboards can be asked, beside what the framework asks for every game.</summary>
public enum HttpProtocolType
{
    Rank_Upload = 1101,
    Rank_Query = 1102,
}
