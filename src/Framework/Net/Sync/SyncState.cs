namespace Ferrox.Net;

/// <summary>How far <see cref="GameDataVersionMgr"/> has come with the present login.</summary>
internal enum SyncState
{
    Idle,
    AwaitingVersions,
    Transferring,
}
