namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// A level of the ladder as a planet, with the power that it needs and the rewards for the first win;
/// without a level, the black hole at the end of the list.
/// </summary>
public sealed class NIMissionItem : BaseItem
{
    private const int LevelsPerGroup = 10;
    private const float FaintLineAlpha = 0.2f;
    private const float PassedRewardBackgroundAlpha = 0.3f;
    private const float DetailsOffsetX = 210;

    // The effects that make a planet glow, one for each type of planet.
    private static readonly string[] PlanetEffectNames = ["PaVik_eff_ui_xingqiu1", "PaVik_eff_ui_xingqiu2", "PaVik_eff_ui_xingqiu3"];

    private NewInfinityConfig? data;

    /// <summary>The number of the level, or 0 for the black hole.</summary>
    public int Level => data?.id ?? 0;

    private Cells<BoxRewardItem> Rewards => Cells<BoxRewardItem>("Content_Reward");

    public void SetData(NewInfinityConfig? level)
    {
        data = level;
        RefreshItem();
    }

    public void RefreshItem()
    {
        Get("Content_Planet").SetActive(data is not null);
        Get("Content_BlackHole").SetActive(data is null);
        if (data is null)
            return;
        var passed = NewInfinityControl.I.GetNIMaxLevel();
        var isNext = data.id == passed + 1;
        var line = Get<Image>("Img_Line");
        line.SetAlpha(data.id == passed ? 1 : FaintLineAlpha);
        line.FillAmount = data.id % LevelsPerGroup == 0 ? 0.5f : 1;
        Get("Img_Target").SetActive(isNext);
        Get<Text>("Txt_Level").Content = LangText.GetFormat("levelTip", data.id);
        Get<Image>("Img_Planet").SetSpriteAuto(data.sprite + (isNext ? "_2" : "_1"));
        Get<Image>("Mask").SetSpriteAuto(data.sprite + "_1");
        Get<Text>("Txt_Power").Content = $"{LangText.GetText("Suitpower")} {PowerFormatter.Format(data.Power)}";
        Rewards.Show(TempDataManager.SplitRewards(data.Rewards));
        ShowItemBySide(isOdd: data.id % 2 == 1);
        ShowMask(isPassed: data.id <= passed);
    }

    // Odd levels are on the left, even ones on the right. Each side enlarges other types of planets, so that neighbours never look the same.
    private void ShowItemBySide(bool isOdd)
    {
        var side = isOdd ? Vector3.One : GlobalConst.ReverseOne;
        Get("Content").Transform.LocalScale = Get("Txt_Level").Transform.LocalScale = side;
        Get("Content_Info").RectTransform.AnchoredPosition = new Vector2(side.X * DetailsOffsetX, 0);
        Get("Img_Planet").Transform.LocalScale = side * ((data!.type - (isOdd ? 0 : 1)) switch { 1 => 1.1f, 2 => 1.2f, _ => 1 });
    }

    private void ShowMask(bool isPassed)
    {
        for (var i = 0; i < PlanetEffectNames.Length; i++)
            Get(PlanetEffectNames[i]).SetActive(!isPassed && data!.type == i + 1);
        Get("Mask").SetActive(isPassed);
        foreach (var text in (ReadOnlySpan<string>)["Txt_Level", "Txt_PassReward", "Txt_Power"])
            Get<Text>(text).Color = isPassed ? ColorConst.MissionMaskColor : Color.White;
        Get<Image>("Img_RewardBG").SetAlpha(isPassed ? PassedRewardBackgroundAlpha : 1);
        Get<ClipPlayer>("Img_Planet").Enabled = !isPassed;
        foreach (var reward in Rewards)
            reward.SetMask(isPassed);
    }
}
