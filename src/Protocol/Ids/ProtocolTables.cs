namespace Ferrox.Net;

/// <summary>All tables of ids. They never change, and take a good part of a frame to make.</summary>
public static class ProtocolTables
{
    public static CommonGameModule.ProtocolType Common { get; } = new();

    public static Proj_pavik.ProtocolType Match { get; } = new();

    /// <summary>Whether a server sends such messages.</summary>
    public static bool IsReceived(Type message) => Common.Receives(message) || Match.Receives(message);
}
