using System.Text.Json;

namespace VexaSDK;

/// <summary>Tells a native mini-game, whose platform does not, which servers belong to its build.</summary>
public static class DomainIsolationMgr
{
    public const string DomainFileName = "Domain";
    public const string DefaultBiz = "default";

    private static GameDonmainInfo? m_DonmainInfo;

    /// <summary>Whether the platform leaves this to the game.</summary>
    public static bool IsUse { get; private set; }

    /// <summary>To be called before anybody asks for a server. A configuration that cannot be read leaves the one before.</summary>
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
            m_DonmainInfo = FieldJson.Read<GameDonmainInfo>(text);
            m_DonmainInfo?.Log(level: 1);
        }
        catch (JsonException failure)
        {
            CLog.Error("域名文件加载异常:" + failure.Message);
        }
    }

    /// <summary>Whom that game asks for a business; empty when nobody is known.</summary>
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

    /// <summary>The servers of services that all games share, in the order asked for; empty for an unknown one, none at all where the platform tells them itself.</summary>
    public static string[]? GetSDKDomain(params string[] services)
    {
        if (!CheckUse("获取SDK公共域名失败：域名信为空"))
            return null;
        return Array.ConvertAll(services, static service =>
        {
            if (m_DonmainInfo!.sdk.GetValueOrDefault(service) is { } found)
                return found.domain;
            CLog.Error($"未找到[{service}]公共SDK对应域名");
            return "";
        });
    }

    /// <summary>Where the publisher's privacy policy is.</summary>
    public static string? GetPubliish()
    {
        if (!CheckUse("获取主体隐私域名失败：域名信为空"))
            return null;
        var publish = m_DonmainInfo!.publish;
        CLog.Log($"获取[{publish.keyword}]主体隐私域名[{publish.domain}]");
        return publish.domain;
    }

    private static bool CheckUse(string complaint)
    {
        if (!IsUse)
            CLog.ReleaseLog("当前渠道不支持框架控制域名隔离");
        else if (m_DonmainInfo is null)
            CLog.Error(complaint);
        return IsUse && m_DonmainInfo is not null;
    }
}
