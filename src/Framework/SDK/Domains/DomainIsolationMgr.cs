using System.Text.Json;

namespace VexaSDK;

/// <summary>Knows which servers belong to the build of a native mini-game, because the platform of such a game does not provide them.</summary>
public static class DomainIsolationMgr
{
    public const string DomainFileName = "Domain";
    public const string DefaultBiz = "default";

    private static GameDonmainInfo? m_DonmainInfo;

    /// <summary>Whether the game itself has to know the servers, because the platform does not provide them.</summary>
    public static bool IsUse { get; private set; }

    /// <summary>Reads the configuration with the servers, which all other methods need. If this fails, the previous configuration stays.</summary>
    public static void LoadDomainCongfig()
    {
        IsUse = AppSetting.IsXYXNativeMode;
        if (!IsUse)
            return;
        CLog.Log("加载域名隔离文件");
        if (PackedAssets.Load<TextAsset>(DomainFileName) is not { Text: var text })
            return;
        CLog.Log("完成加载域名隔离文件：" + text);
        try
        {
            m_DonmainInfo = JsonFieldSerializer.Read<GameDonmainInfo>(text);
            m_DonmainInfo?.Log(level: 1);
        }
        catch (JsonException failure)
        {
            CLog.Error("域名文件加载异常:" + failure.Message);
        }
    }

    /// <summary>Returns the server that this game uses for a business; empty if it is not known.</summary>
    public static string GetGameDonmain(string gameKey, string? biz = null)
    {
        if (string.IsNullOrEmpty(biz))
            biz = DefaultBiz;
        if (m_DonmainInfo is null)
        {
            CLog.Error("获取域名失败：域名信为空");
            return "";
        }

        foreach (var game in m_DonmainInfo.game)
            if (game.game_key == gameKey && game.domains.Find(server => server.biz == biz) is { } found)
                return found.domain;
        CLog.Error($"未找到[{gameKey}]游戏对应[{biz}]业务的游戏域名");
        return "";
    }

    /// <inheritdoc cref="GetSDKDomain(string[])"/>
    public static string[]? GetSDKDomain(params XYXSDKBiz[] services) => GetSDKDomain(Array.ConvertAll(services, static service => service.ToString()));

    /// <summary>
    /// Returns the servers of services that all games share, in the order of the arguments, with an empty text for an unknown one.
    /// Null if the platform itself knows the servers, or if the configuration was not read.
    /// </summary>
    public static string[]? GetSDKDomain(params string[] services)
    {
        if (!CheckDomainInfo("获取SDK公共域名失败：域名信为空"))
            return null;
        return Array.ConvertAll(services, static service =>
        {
            if (m_DonmainInfo!.sdk.GetValueOrDefault(service) is { } found)
                return found.domain;
            CLog.Error($"未找到[{service}]公共SDK对应域名");
            return "";
        });
    }

    /// <summary>Returns the address of the publisher's privacy policy.</summary>
    public static string? GetPubliish()
    {
        if (!CheckDomainInfo("获取主体隐私域名失败：域名信为空"))
            return null;
        var publish = m_DonmainInfo!.publish;
        CLog.Log($"获取[{publish.keyword}]主体隐私域名[{publish.domain}]");
        return publish.domain;
    }

    private static bool CheckDomainInfo(string complaint)
    {
        if (!IsUse)
            CLog.ReleaseLog("当前渠道不支持框架控制域名隔离");
        else if (m_DonmainInfo is null)
            CLog.Error(complaint);
        return IsUse && m_DonmainInfo is not null;
    }
}
