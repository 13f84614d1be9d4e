namespace Proj_pavik;

/// <summary>What the leaderboards of the newer ladder can be asked.</summary>
public enum CustomTransmitterType
{
    SEND_RANK = 8101,
    GET_RANK = 8102,
    Rank_Push = 8201,
    Rank_Query = 8202,
}
