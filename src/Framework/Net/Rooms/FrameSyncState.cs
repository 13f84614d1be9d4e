namespace Ferrox.Net;

/// <summary>Whether the players of a room move in step.</summary>
public enum FrameSyncState
{
    Stop = 0,
    Start = 1,
}
