namespace Ferrox.Net;

/// <summary>Who of a room receives a message.</summary>
public enum RecvType
{
    RoomAll = 1,
    RoomOthers = 2,
    RoomSome = 3,
}
