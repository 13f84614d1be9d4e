namespace Ferrox.Net;

/// <summary>All tables of message ids. They are created only once, because this takes a good part of a frame.</summary>
public static class ProtocolTables
{
    public static CommonGameModule.ProtocolType CommonTable { get; } = new();

    public static Proj_pavik.ProtocolType MatchTable { get; } = new();

    /// <summary>Whether a server can send messages of this class.</summary>
    public static bool IsServerMessage(Type message) => CommonTable.IsServerMessage(message) || MatchTable.IsServerMessage(message);
}
