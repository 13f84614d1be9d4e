using CommonGameModule.User;
using Ferrox.Net;
using Ferrox.WebRequest;

namespace Pavik.Players;

/// <summary>Tells whether the service still has to answer requests of the game.</summary>
public static class PendingRequests
{
    private static readonly int[] KnownRequestIds =
        [.. ProtocolTables.CommonTable.ServerMessageIds.Concat(ProtocolTables.MatchTable.ServerMessageIds).Select(static reply => reply - 1)];

    /// <summary>Whether the game still waits for an answer. Until the answer comes, the game can't send the same request again.</summary>
    public static bool HasAny => WebRequestManager.Instance.GetAllWebRequestInfos().Length > 0
        || (UserControl.I.netManager is { } net && Array.Exists(KnownRequestIds, id => net.IsProtoInCD(id)));
}
