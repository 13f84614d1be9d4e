/*
 * Offers one button that removes the advertisements and sets GlobalData.JumpVideo, but only logs a
 * message in a release version.
 */
namespace CommonGameModule.Debugger;

/// <summary>Lets developers switch off the advertisements.</summary>
public sealed class OperationsWindow : ScrollableDebuggerWindowBase
{
    private static readonly GuiSize ButtonSize = new(Height: 100);

    private GuiStyle? buttonStyle;

    protected override void DrawWindowContent()
    {
        // Built at the first draw and then kept. The with expressions make copies, so the font
        // size of the skin's own button style stays unchanged.
        buttonStyle ??= Gui.Skin.Button with { TextFormat = Gui.Skin.Button.TextFormat with { FontSize = 25 } };
        Gui.Label("<b>Operations</b>");
        using (Gui.BeginColumn(Gui.Skin.Box))
            if (Gui.Button("测试包去广告", buttonStyle, ButtonSize))
                RemoveAdsInTestBuild();
    }

    private static void RemoveAdsInTestBuild()
    {
        if (GlobalData.IsReleaseVersion)
        {
            CLog.Log("只有测试包才能去广告");
            return;
        }

        AdsManager.Instance.SetRemoveAds_M();
        GlobalData.JumpVideo = true;
        CLog.Log("去广告成功");
    }
}
