namespace Proj_pavik;

public sealed partial class IpConfig
{
    /// <summary>The address and port of one service of a server.</summary>
    public sealed class IpPort
    {
        /// <summary>The protocol: 0 for http, 1 for https, 2 for wss, any other number for ws.</summary>
        public int type;

        public string Address = "";
        public int Port;
        public string BussinessName = "";
        public DType Type = DType.RD;

        internal string Scheme => type switch
        {
            0 => "http",
            1 => "https",
            2 => "wss",
            _ => "ws",
        };

        public string GetAddress() => Address;

        public int GetPort() => Port;
    }
}
