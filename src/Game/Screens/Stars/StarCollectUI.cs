namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the levels that the player reaches with the stars of all missions, and how much damage each level adds.</summary>
public sealed class StarCollectUI : UIOrderBase
{
    private const float LevelRowHeight = 172;
    private const float ListMargin = 16;

    // Up to this level, the list stays at its lower end. From the next level on, it scrolls with the player's level.
    private const int LastUnscrolledLevel = 3;

    public StarCollectUI() => Weight = 55;

    private static StarCollectControl StarCollectControl => StarCollectControl.I;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        InitUI();
    }

    private void InitUI()
    {
        var level = StarCollectControl.GetCurrentStarLevel();
        var total = StarCollectControl.TotalStar;
        Get<Text>("Txt_StarCollect").Content = $"{level}";
        if (StarCollectControl.GetNextStarCollect() is { } next)
        {
            var isLast = next.id == level;
            var from = isLast ? StarCollectControl.GetLastStarCollect()!.star : StarCollect.FindByStars(total)?.star ?? 0;
            Get("Txt_Left").SetActive(!isLast);
            Get<Text>("Txt_Left").Content = LangText.GetFormat("StarPowerLeft", next.star - total);
            Get<Text>("Txt_Jindu").Content = ProgressFormatter.Format(total - from, next.star - from);
            Get<KitBar>("Img_Jindu").Show(isLast || next.star <= from ? 1 : (float)(total - from) / (next.star - from));
        }

        // The highest level is at the top.
        Cells<StarPowerItem>("SV").Show(Enumerable.Reverse(StarCollectDictionary.GetParamList()), static (item, row) => item.SetData(row));
        SetSVPos(level);
    }

    private void SetSVPos(int level)
    {
        var end = (LevelRowHeight * Cells<StarPowerItem>("SV").Count) + ListMargin - Get("SV").RectTransform.Rect.Height;
        Get<ScrollView>("SV").Content!.AnchoredPosition = new Vector2(0, Math.Max(0, end - LevelRowHeight * Math.Max(level - LastUnscrolledLevel, 0)));
    }
}
