using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells several things, one below the other. Opened with the texts.</summary>
public sealed class CommonTipUI : BaseUI
{
    private const float LeastHeight = 900;
    private const float HeightAround = 300;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Run(ShowLines());
    }

    private IEnumerator ShowLines()
    {
        Cells<Text>("RuleContent", "Txt_Tip").Show(ReadLines(), static (line, words) => line.Content = words);
        // The list knows its height once it has been arranged.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        Get("img_bg").RectTransform.Height = Math.Max(LeastHeight, Get("RuleContent").RectTransform.Rect.Height + HeightAround);
    }

    private IEnumerable<string> ReadLines()
    {
        for (var i = 0; GetArg<string>(i) is { } words; i++)
            yield return words;
    }
}
