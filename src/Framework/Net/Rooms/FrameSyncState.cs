namespace Ferrox.Net;

/// <summary>Whether the frames of all players in a room are synchronised.</summary>
public enum FrameSyncState
{
    Stop = 0,
    Start = 1,
}
