namespace VexaSDK;

/// <content>The advice on playing in moderation that Chinese players read while the game loads.</content>
public sealed partial class AppUserManager
{
    private const string AgeAdviceText = "本游戏适合8周岁(含)以上的用户使用，为了您的健康，请合理控制游戏时间。";
    private const int PlatformInfoPageVersion = 2;

    private AntiAddiction? antiAddiction;
    private bool isHealthAdviceRequested;

    /// <summary>Shows the advice once per start, and only if both the system and the game are in simplified Chinese.</summary>
    /// <param name="offsetY">The distance from the edge of the screen: the upper edge if <paramref name="isTop"/> is set, otherwise the lower one.</param>
    /// <param name="textColor">The colour of the text; empty for white.</param>
    /// <param name="text">The text to show; empty for the official advice.</param>
    public void ShowAntiAddiction(bool isTop, float offsetY, string textColor, string text)
    {
        if (SDKToolManager.Instance.GetAppInfoPageVersion() == PlatformInfoPageVersion)
        {
            CLog.Log("显示防沉迷失败----启用公共信息页");
            return;
        }

        if (isHealthAdviceRequested)
        {
            CLog.Log("已经显示过防沉迷提示了");
            return;
        }

        isHealthAdviceRequested = true;
        var windows = FerroxEntry.GetModule<UIModule>();
        if (!LangModule.CheckIsChinaPhone() || windows is not { UIRoot: { } screen } || windows._GetUINode(nameof(EUINode.UIMessage)) is not { } layer)
            return;
        antiAddiction = PackedAssets.Load<SceneObject>(nameof(AntiAddiction))?.Clone(layer).GetComponent<AntiAddiction>();
        if (antiAddiction is null)
            return;
        antiAddiction.InitAntiAddiction(screen, isTop, offsetY);
        var advice = text.Length > 0 ? text : GetHealthAdvice();
        var color = Color.TryParse(textColor, out var given) ? given : Color.White;
        antiAddiction.ShowAntiAddiction(advice, color);
    }

    public void CloseAntiAddiction()
    {
        if (antiAddiction.IsAlive())
            antiAddiction.SceneObject.Destroy();
    }

    private string GetHealthAdvice() => FerroxLang.Get(FerroxLangKey.AntiAddictionTips) + (GetUnderAgeLimitLevelStatic() == 0 ? AgeAdviceText : "");
}
