namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the levels that the player reaches with the stars of all missions, and how much damage each level adds.</summary>
public sealed class StarCollectUI : UIOrderBase
{
    private const float LevelStep = 172;
    private const float Margin = 16;

    // Up to this level, the list stays at its lower end. From the next level on, it scrolls with the player's level.
    private const int LevelsAtEnd = 3;

    public StarCollectUI() => Weight = 55;

    private static StarCollectControl Stars => StarCollectControl.I;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        InitUI();
    }

    private void InitUI()
    {
        var level = Stars.GetCurrentStarLevel();
        var total = Stars.TotalStar;
        Get<Text>("Txt_StarCollect").Content = $"{level}";
        if (Stars.GetNextStarCollect() is { } next)
        {
            var isLast = next.id == level;
            var from = isLast ? Stars.GetLastStarCollect()!.star : StarCollect.OfStars(total)?.star ?? 0;
            Get("Txt_Left").SetActive(!isLast);
            Get<Text>("Txt_Left").Content = LangText.GetFormat("StarPowerLeft", next.star - total);
            Get<Text>("Txt_Jindu").Content = GoalCount.Write(total - from, next.star - from);
            Get<KitBar>("Img_Jindu").Show(isLast || next.star <= from ? 1 : (float)(total - from) / (next.star - from));
        }

        // The highest level is at the top.
        Cells<StarPowerItem>("SV").Show(Enumerable.Reverse(StarCollectDictionary.GetParamList()), static (item, row) => item.SetData(row));
        SetSVPos(level);
    }

    private void SetSVPos(int level)
    {
        var end = (LevelStep * Cells<StarPowerItem>("SV").Count) + Margin - Get("SV").RectTransform.Rect.Height;
        Get<ScrollView>("SV").Content!.AnchoredPosition = new Vector2(0, Math.Max(0, end - LevelStep * Math.Max(level - LevelsAtEnd, 0)));
    }
}
