namespace Ferrox.Net;

public sealed partial class Connection
{
    /// <summary>The settings of a connection.</summary>
    public sealed class Builder
    {
        public string name { get; init; } = "";

        /// <summary>The server's address with its scheme. Connections are encrypted, except for connections to this machine.</summary>
        public string host { get; init; } = "";

        public int port { get; init; }

        /// <summary>After how many losses in a row the game stops reconnecting. Failed attempts count as well. With 1, it still tries once.</summary>
        public int reconnectCountMax { get; init; }

        /// <summary>How long an attempt to connect may take.</summary>
        public int timeoutMilliSeconds { get; init; }

        public int heartBeatIntervalSecond { get; init; } = 10;

        public Action<Connection>? onConnectSuccess { get; init; }

        /// <summary>Called when there will be no more attempts to connect.</summary>
        public Action<Connection>? onConnectFailed { get; init; }

        /// <summary>Returns whether another attempt to connect is allowed.</summary>
        public Func<Connection, bool>? reconnectPredicate { get; init; }

        public Action<Connection>? heartBeatAction { get; init; }

        /// <summary>The ids of requests that have no cooldown.</summary>
        public HashSet<int> noProtoCD { get; init; } = [];

        /// <summary>For each id, the milliseconds until the request may be sent again if there was no answer.</summary>
        public Dictionary<int, int> ProtoCD { get; init; } = [];

        /// <summary>The cooldown in milliseconds for all other ids.</summary>
        public int DefaultProtoCD { get; init; } = 2000;
    }
}
