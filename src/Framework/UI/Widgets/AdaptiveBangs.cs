namespace Ferrox;

/// <summary>Moves a panel away from the notch of very long screens.</summary>
public sealed class AdaptiveBangs : Component
{
    private const float MaxAspectWithoutNotch = 2;
    private const float NotchHeight = 85;

    /// <summary>Whether to move the edge of this panel. Otherwise the notch is only measured for other code.</summary>
    public bool IsNeedAdaptiveBangs;

    /// <summary>Whether to move the opposite edge as well.</summary>
    public bool IsDoubleEnded;

    /// <summary>The screen's long side divided by its short side, as last measured.</summary>
    public static float currScreenRote { get; private set; }

    /// <summary>Makes room for the notch on a screen with this ratio of its sides.</summary>
    public void AdaptBangs(float screenRatio)
    {
        currScreenRote = screenRatio;
        var inset = screenRatio > MaxAspectWithoutNotch ? NotchHeight : 0;
        CLog.ReleaseLog("宽高比：" + screenRatio);
        CLog.ReleaseLog("刘海屏适配高度:" + inset);
        AppSetting.BangsPixel = inset;
        AppSetting.IsBangs = inset != 0;
        if (!IsNeedAdaptiveBangs || Transform is not RectTransform panel)
            return;
        // The notch is at the top, or at the left when the screen lies on its side.
        var margin = AppSetting.IsPortrait ? new Vector2(0, inset) : new Vector2(inset, 0);
        if (AppSetting.IsPortrait || IsDoubleEnded)
            panel.OffsetMax -= margin;
        if (!AppSetting.IsPortrait || IsDoubleEnded)
            panel.OffsetMin += margin;
    }

    protected override void OnStarted()
        => AdaptBangs(AppSetting.IsPortrait ? (float)Screen.Height / Screen.Width : (float)Screen.Width / Screen.Height);
}
