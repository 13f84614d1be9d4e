using System.Text.Json;

namespace Ferrox;

/// <summary>The framework's own texts. They are available before any bundle is loaded.</summary>
public static class FerroxLang
{
    private const string TableName = "FXLanguageConfig";

    // One row for each FerroxLangKey, with the columns ZH_CN, ZH_TW, EN, JA and KO.
    private static readonly string[][] LangList =
    [
        ["广告尚未准备好", "廣告尚未準備好", "The ad is not ready", "広告はまだ用意されていない", "광고가 현재 준비 중입니다"],
        ["抵制不良游戏,拒绝盗版游戏.注意自我保护,谨防受骗上当.适度游戏益脑,沉迷游戏伤身.合理安排时间,享受健康生活。", "", "", "", ""],
        ["确认", "確認", "Yes", "Yes", "Yes"],
        ["取消", "取消", "No", "No", "No"],
        ["你喜欢我们的游戏吗？", "你喜歡我們的遊戲嗎？", "Yo~Baby~Do you like our game?", "このゲームがお好きですか？", "게임을 좋아하나요?"],
        ["不喜欢，去吐槽！", "不喜歡，給些建議", "No,I want to complain", "いいえ、ツッコミへ！", "아니요, 피드백!"],
        ["再玩一会", "再玩一會", "Review later", "もっと遊びに行く", "계속하기"],
        ["喜欢，去鼓励一下 :)", "喜歡，給點鼓勵 :)", "Yes,let's give you a big hand!", "いいね！良い評価を付ける", "좋아요, 평가하기 :)"],
        ["重新连接", "重新連接)", "Reconnect", "再接続", "다시 연결"],
        ["去登陆", "去登陸)", "To log in", "ログインします", "로그인하기"],
        [
            "          网络不佳，请检查网络", "          網絡不佳，請檢查網絡)", "The network is poor, please check the network",
            "ネットワークが貧弱です。ネットワークを確認してください", "네트워크 상태가 좋지 않습니다. 네트워크를 확인하십시오.",
        ],
        ["退出", "退出", "Leave", "終了する", "나가기"],
        ["继续游戏", "繼續遊戲", "Play on", "続ける", "계속하기"],
    ];

    private static Dictionary<string, FXLanguageConfig>? table;

    /// <summary>The text in the player's language, or in English if this is not one of the five languages of these texts.</summary>
    public static string Get(FerroxLangKey key)
    {
        if (!Enum.IsDefined(key))
            return "";
        var column = LangModule.LangTypeStatic <= ELangType.KO ? LangModule.LangTypeStatic : ELangType.EN;
        return LangList[(int)key][(int)column];
    }

    /// <summary>The text in the player's language, with real line breaks. If there is no text, the key itself is returned.</summary>
    public static string Get(string? key) => Get(key, LangModule.LangTypeStatic).Replace("\\n", "\n");

    /// <summary>The text as it is in the table, where a line break is written as a backslash and an "n".</summary>
    public static string Get(string? key, ELangType lang)
        => (table ??= ReadTable()).TryGetValue(key ?? "", out var texts) ? texts[lang] : key ?? "";

    private static Dictionary<string, FXLanguageConfig> ReadTable()
    {
        var read = new Dictionary<string, FXLanguageConfig>();
        if (PackedAssets.Load<TextAsset>("Config/" + TableName) is not { } asset)
        {
            CLog.Error(TableName + "配置文件不存在");
            return read;
        }

        try
        {
            foreach (var row in JsonFieldSerializer.Read<List<FXLanguageConfig>>(asset.Text) ?? [])
                if (!read.TryAdd(row.id, row))
                    CLog.Error($"表[{TableName}]中有相同键({row.UniqueID})");
        }
        catch (JsonException failure)
        {
            CLog.Error($"The game cannot read {TableName}, so it shows the keys of these texts instead: {failure.Message}");
        }

        return read;
    }
}
