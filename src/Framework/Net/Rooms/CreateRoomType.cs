namespace Ferrox.Net;

/// <summary>Who opens a room.</summary>
public enum CreateRoomType
{
    CommonCreate = 0,
    MatchCreate = 1,
    ThirdPartyCreate = 2,
}
