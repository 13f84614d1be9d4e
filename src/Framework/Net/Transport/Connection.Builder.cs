namespace Ferrox.Net;

public sealed partial class Connection
{
    /// <summary>What a connection is made of.</summary>
    public sealed class Builder
    {
        public string name { get; init; } = "";

        /// <summary>With its scheme; only this machine is reached without encryption.</summary>
        public string host { get; init; } = "";

        public int port { get; init; }

        /// <summary>When the line is lost so many times in a row, it is given up; 1 still allows one attempt.</summary>
        public int reconnectCountMax { get; init; }

        /// <summary>How long an attempt to connect may take.</summary>
        public int timeoutMilliSeconds { get; init; }

        public int heartBeatIntervalSecond { get; init; } = 10;

        public Action<Connection>? onConnectSuccess { get; init; }

        /// <summary>No more attempts are made.</summary>
        public Action<Connection>? onConnectFailed { get; init; }

        /// <summary>Whether another attempt is allowed.</summary>
        public Func<Connection, bool>? reconnectPredicate { get; init; }

        public Action<Connection>? heartBeatAction { get; init; }

        /// <summary>The ids that may be sent again at any time.</summary>
        public HashSet<int> noProtoCD { get; init; } = [];

        /// <summary>The milliseconds until an id may be sent again without an answer.</summary>
        public Dictionary<int, int> ProtoCD { get; init; } = [];

        /// <summary>Those of all other ids.</summary>
        public int DefaultProtoCD { get; init; } = 2000;
    }
}
