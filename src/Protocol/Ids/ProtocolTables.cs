namespace Ferrox.Net;

/// <summary>All tables of message ids. They are created only once, because this takes a good part of a frame.</summary>
public static class ProtocolTables
{
    public static CommonGameModule.ProtocolType Common { get; } = new();

    public static Proj_pavik.ProtocolType Match { get; } = new();

    /// <summary>Whether a server can send messages of this class.</summary>
    public static bool IsServerMessage(Type message) => Common.IsServerMessage(message) || Match.IsServerMessage(message);
}
