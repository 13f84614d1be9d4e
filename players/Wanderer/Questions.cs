using CommonGameModule.User;
using Ferrox.Net;
using Ferrox.WebRequest;

namespace Pavik.Players;

/// <summary>Tells whether the service still has to answer requests of the game.</summary>
public static class Questions
{
    private static readonly int[] Ids = [.. ProtocolTables.Common.ReceivedIds.Concat(ProtocolTables.Match.ReceivedIds).Select(static reply => reply - 1)];

    /// <summary>Whether the game still waits for an answer. Until the answer comes, the game can't send the same request again.</summary>
    public static bool AreOpen => WebRequestManager.Instance.GetAllWebRequestInfos().Length > 0
        || (UserControl.I.netManager is { } net && Array.Exists(Ids, id => net.IsProtoInCD(id)));
}
