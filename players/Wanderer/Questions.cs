using CommonGameModule.User;
using Ferrox.Net;
using Ferrox.WebRequest;

namespace Pavik.Players;

/// <summary>What the game has asked of the service.</summary>
public static class Questions
{
    private static readonly int[] Ids = [.. ProtocolTables.Common.ReceivedIds.Concat(ProtocolTables.Match.ReceivedIds).Select(static reply => reply - 1)];

    /// <summary>Whether an answer is still to come: until then, nothing like it may be asked again.</summary>
    public static bool AreOpen => WebRequestManager.Instance.GetAllWebRequestInfos().Length > 0 || (UserControl.I.netManager is { } net && Array.Exists(Ids, id => net.IsProtoInCD(id)));
}
