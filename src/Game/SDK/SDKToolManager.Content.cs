/*
 * Reads the table of games from the streaming assets and builds content server addresses.
 * LoadGameInfo fetches the file and hands its text to ReadGameInfo, which fills gameInfos, where
 * GetGameAssetType looks games up. AwaitLoadGameInfo waits on isGameInfoRead, because a lookup
 * made before the table is read answers Disable, just as for an unknown game.
 */
using System.Collections;
using System.Text.Json;

namespace VexaSDK;

/// <content>Where the content of the games comes from.</content>
public sealed partial class SDKToolManager
{
    private const int DomesticCountry = 100;

    private Dictionary<string, GameInfo>? gameInfos;
    private bool isGameInfoRead;

    /// <summary>A routine that ends once the table of games was read, or found missing.</summary>
    public IEnumerator AwaitLoadGameInfo()
    {
        yield return Wait.Until(() => isGameInfoRead);
    }

    /// <summary>How that game's resources are delivered.</summary>
    public GPAssetPackType GetGameAssetType(string gameName) => gameInfos?.GetValueOrDefault(gameName)?.GPAssetPackType ?? GPAssetPackType.Disable;

    /// <summary>The address below which the content server keeps this game for this platform.</summary>
    public string GetGameNewCDNDomainByTeam(TeamType teamType)
    {
        var domain = GetGameCDNDomainStatic(AppInfoManager.Instance.GetLocaleCountryCode() == DomesticCountry ? "cdn-hz" : "cdn-xjp");
        var team = teamType switch
        {
            TeamType.Team4 => "team4",
            TeamType.Team5 => "team5",
            TeamType.Team6 => "team6",
            _ => "team",
        };
        // For Team5 in a test build this gives the domain, then /team5/Test/, the game's name and
        // the platform's; a team without a case of its own falls under plain "team".
        var address = $"{domain}/{team}/{(GlobalData.IsReleaseVersion ? "Release" : "Test")}/{AppSetting.MineGameName}/{AppSetting.PlatformName}";
        CLog.SDKLog("获取的CDN地址：" + address);
        return address;
    }

    private IEnumerator LoadGameInfo()
    {
        var request = new WebRequest($"{AppSetting.StreamingAssetsFolder}/{GameConst.GameInfoFileName}").Start();
        yield return request;
        if (request.Error.Length == 0)
            ReadGameInfo(request.Text);
        // Set after a failed request or unreadable JSON too, so that waiting routines go on
        // instead of hanging.
        isGameInfoRead = true;
        CLog.FrameworkLog("加载玩法信息文件完成");
    }

    private void ReadGameInfo(string text)
    {
        try
        {
            // Filled aside and assigned once complete, so a JsonException leaves gameInfos as it
            // was. Of rows with the same GameName the first is kept.
            var read = new Dictionary<string, GameInfo>();
            foreach (var row in FieldJson.Read<List<GameInfo>>(text) ?? [])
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
