namespace Proj_pavik;

/// <summary>The kinds of requests to the leaderboards of the ladder.</summary>
public enum CustomTransmitterType
{
    SEND_RANK = 8101,
    GET_RANK = 8102,
    Rank_Push = 8201,
    Rank_Query = 8202,
}
