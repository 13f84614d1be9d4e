namespace Ferrox.Net;

/// <summary>Which players of a room receive a message.</summary>
public enum RecvType
{
    RoomAll = 1,
    RoomOthers = 2,
    RoomSome = 3,
}
