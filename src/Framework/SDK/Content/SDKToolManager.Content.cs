using System.Collections;
using System.Text.Json;

namespace VexaSDK;

/// <content>The servers from which the games load their content, and the table of games.</content>
public sealed partial class SDKToolManager
{
    private const int DomesticCountryCode = 100;

    private Dictionary<string, GameInfo>? gameInfos;
    private bool isGameInfoRead;

    /// <summary>Returns a routine that waits until the table of games was read, or was found to be missing.</summary>
    public IEnumerator AwaitLoadGameInfo()
    {
        yield return Wait.Until(() => isGameInfoRead);
    }

    /// <summary>Returns how this game's resources are delivered.</summary>
    public GPAssetPackType GetGameAssetType(string gameName) => gameInfos?.GetValueOrDefault(gameName)?.GPAssetPackType ?? GPAssetPackType.Disable;

    /// <summary>Returns the address of this game's folder for this platform on the content server.</summary>
    public string GetGameNewCDNDomainByTeam(TeamType teamType)
    {
        var domain = GetGameCDNDomainStatic_Override(CdnType.New);
        var team = teamType switch
        {
            TeamType.Team4 => "team4",
            TeamType.Team5 => "team5",
            TeamType.Team6 => "team6",
            _ => "team",
        };
        var address = $"{domain}/{team}/{(GlobalData.IsReleaseVersion ? "Release" : "Test")}/{AppSetting.MineGameName}/{AppSetting.PlatformName}";
        CLog.SDKLog("获取的CDN地址：" + address);
        return address;
    }

    /// <summary>Returns the address of the content server nearest to the player. In the makers' own country there are two, an older and a newer one.</summary>
    public string? GetGameCDNDomainStatic_Override(CdnType cdnType)
    {
        var isAbroad = AppInfoManager.Instance.GetLocaleCountryCode() != DomesticCountryCode;
        return cdnType switch
        {
            _ when isAbroad => GetGameCDNDomainStatic("cdn-xjp"),
            CdnType.Old => GetGameCDNDomainStatic("cdn-cn"),
            CdnType.New => GetGameCDNDomainStatic("cdn-hz"),
            _ => null,
        };
    }

    /// <summary>Returns the server that a game uses for a business; empty if it is not known.</summary>
    public string? GetGameBizDomainStatic_Override(string gamename, DType dType, string businessName)
    {
        if (dType == DType.RD && AppSetting.IsXYXNativeMode)
        {
            CLog.FrameworkLog("使用框架接口获取域名");
            return DomainIsolationMgr.GetGameDonmain(gamename, businessName);
        }

        if (dType == DType.RD)
        {
            CLog.FrameworkLog("使用平台接口获取域名");
            return GetGameBizDomainStatic(gamename, businessName);
        }

        if (IsActiveD)
            return FerroxBehaviour.GetInstance().GetDomainValue(gamename, (int)dType, businessName);
        CLog.SDKLog("要获取测试域名，请打开[NetDType]在线参数");
        return "";
    }

    private IEnumerator LoadGameInfo()
    {
        var request = new WebRequest($"{AppSetting.StreamingAssetsFolder}/{GameConst.GameInfoFileName}").Start();
        yield return request;
        try
        {
            if (request.Error.Length == 0)
                ParseGameInfo(request.ResponseText);
        }
        finally
        {
            // Set even after a failure, because the start of the game waits for this flag.
            isGameInfoRead = true;
        }

        CLog.FrameworkLog("加载玩法信息文件完成");
    }

    private void ParseGameInfo(string text)
    {
        try
        {
            var read = new Dictionary<string, GameInfo>();
            foreach (var row in JsonFieldSerializer.Read<List<GameInfo>>(text) ?? [])
                if (!read.TryAdd(row.GameName, row))
                    CLog.Warning($"多玩法信息表中有重复的GameName=[{row.GameName}]");
            gameInfos = read;
            if (!GlobalData.IsReleaseVersion)
                ShowToast("警告：，请确认是否开启谷歌资源分包");
            CLog.FrameworkLog("加载多玩法信息配置表成功" + text);
        }
        catch (JsonException failure)
        {
            CLog.Error($"'{GameConst.GameInfoFileName}' cannot be read, so every game counts as delivered with the application: {failure.Message}");
        }
    }
}
