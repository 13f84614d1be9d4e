namespace Ferrox.Net;

/// <summary>The ways in which a room can be created.</summary>
public enum CreateRoomType
{
    CommonCreate = 0,
    MatchCreate = 1,
    ThirdPartyCreate = 2,
}
