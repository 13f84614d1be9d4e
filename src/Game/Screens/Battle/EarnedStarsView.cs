/*
 * Fills up to three prepared lines of the window from the mission's conditions, each with a star,
 * a background and a text that show whether it is met.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows which stars of the mission the player has earned in the battle.</summary>
internal sealed class EarnedStarsView(UIObject window)
{
    private const int MaxStars = 3;

    private static readonly Color MetColor = Color.FromBytes(255, 249, 149);
    private static readonly Color UnmetColor = Color.FromBytes(161, 143, 127);

    public void Show(List<EvaluateInfo> conditions)
    {
        for (var i = 0; i < MaxStars; i++)
        {
            var line = window.Get($"Tip{i + 1}");
            // A missing condition gives null and hides its line: with two conditions, Tip3 is off.
            // Conditions after the third aren't shown.
            var condition = conditions.ElementAtOrDefault(i);
            line.SetActive(condition is not null);
            if (condition is not null)
                ShowCondition(line.Transform, condition.GetDesText_WinUI(), condition.GetCompleteState());
        }
    }

    private static void ShowStar(Image star, bool isMet)
    {
        star.SetSpriteAuto(isMet ? StrConst.starLight : "zhanji_xingxing0");
        star.Color = isMet ? Color.White : ColorConst.Star1;
    }

    private static void ShowCondition(Transform line, string words, bool isMet)
    {
        // Background, star and text are each optional in a line; one that isn't found is skipped
        // without stopping the others.
        line.Find("BG")?.GetComponent<Image>()?.SetSpriteAuto(isMet ? "di_yiwancheng" : "di_weiwancheng");
        if (line.Find("Star")?.GetComponent<Image>() is { } star)
            ShowStar(star, isMet);
        if (line.Find("Tip")?.GetComponent<Text>() is not { } tip)
            return;
        tip.Content = words;
        tip.Color = isMet ? MetColor : UnmetColor;
    }
}
