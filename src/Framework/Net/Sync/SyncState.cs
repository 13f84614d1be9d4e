namespace Ferrox.Net;

/// <summary>How far <see cref="GameDataVersionMgr"/> has synchronised the data of the present login.</summary>
internal enum SyncState
{
    Idle,
    AwaitingVersions,
    Transferring,
}
