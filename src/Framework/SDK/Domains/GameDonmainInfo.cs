namespace VexaSDK;

/// <summary>The servers with which one build of the program may communicate.</summary>
public sealed class GameDonmainInfo
{
    public string group = "";
    public Publish publish = new();
    public List<Game> game = [];

    /// <summary>Services that all games share, by the names of <see cref="XYXSDKBiz"/>.</summary>
    public Dictionary<string, SdkDomain> sdk = [];

    /// <summary>Content servers by their keys.</summary>
    public Dictionary<string, CDNDomain> cdn = [];

    /// <param name="level">If this is below 1, the shared servers are logged, too.</param>
    public void Log(int level)
    {
        CLog.Log("==========================当前游戏的域名信息=================================");
        CLog.Log("当前域名组：" + group);
        CLog.Log($"隐私协议信息: 主体key[{publish.keyword}] 主体名称[{publish.name}] 域名[{publish.domain}]");
        foreach (var one in game)
        {
            CLog.Log($"游戏[{one.game_key}]使用到如下[{one.domains.Count}]个域名:");
            foreach (var server in one.domains)
                CLog.Log($"游戏名称[{one.game_key}] 业务名称[{server.biz}] 域名[{server.domain}] 端口[{server.port}] 协议类型[{server.protocol}]");
        }

        if (level < 1)
            LogSharedDomains();
        CLog.Log("=============================================================================");
    }

    private void LogSharedDomains()
    {
        CLog.Log($"游戏使用到如下[{sdk.Count}]个公共SDK域名:");
        foreach (var service in sdk.Values)
            CLog.Log($"SDK业务名[{service.biz}] 域名[{service.domain}] 加速[{service.accelerate}] Ip[{service.ip}]");
        CLog.Log($"游戏使用到如下[{cdn.Count}]个云存储CDN:");
        foreach (var server in cdn.Values)
            CLog.Log($"CDNKey[{server.cdn_key}] 域名[{server.domain}]");
    }

    /// <summary>The company that publishes the build.</summary>
    public sealed class Publish
    {
        public string keyword = "";
        public string name = "";

        /// <summary>The address of the company's privacy policy.</summary>
        public string domain = "";
    }

    public sealed class Game
    {
        public string game_key = "";
        public List<Domains> domains = [];

        /// <summary>The server that a game uses for one business.</summary>
        public sealed class Domains
        {
            public string biz = "";
            public string domain = "";
            public int port;
            public string protocol = "";
        }
    }

    public sealed class SdkDomain
    {
        public string biz = "";
        public string domain = "";
        public string accelerate = "";
        public string ip = "";
    }

    public sealed class CDNDomain
    {
        public string cdn_key = "";
        public string domain = "";
    }
}
