using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Shows the player's level in the season pass, the experience until the next level, and the time until the season ends.</summary>
public sealed class MedalExpUI : Component
{
    private const float BarAnimationSeconds = 0.8f;
    private const float NumberAnimationSeconds = 0.5f;
    private const float NumberRiseDistance = 30;

    public Text LevelTxt = null!;
    public Image Slider = null!;
    public Text medalExpTxt = null!;
    public Text TimeTip = null!;

    /// <summary>The effect that is shown while the player has the paid track.</summary>
    public SceneObject AdvanceEffect = null!;

    public Button UnLockBtn = null!;

    /// <summary>The text that tells how many rewards wait in the paid track.</summary>
    public Text WaitingRewardsText = null!;

    public Button RuleBtn = null!;
    public Button BuyExpBtn = null!;

    private NumScrollEffect? levelNumber;
    private SlowSlider? bar;

    private static PassCheckControl PassCheck => PassCheckControl.I;

    private static UIModule UiModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>Resets the displayed level. The display can only count upwards, but the level in a new season may be lower.</summary>
    public void ResetDisplayedLevel() => levelNumber?.ResetValue();

    public void RefreshShowUI(bool isQualify)
    {
        CacheParts();
        AdvanceEffect.SetActive(isQualify);
        UpdateExpAndLv(PassCheck.CurLv, PassCheck.CurExp);
    }

    /// <summary>Fills the bar once for each level that the player has gained, and rolls the number up to the new level.</summary>
    public void UpdateExpAndLv(int level, int exp)
    {
        if (levelNumber is null || bar is null)
            return;
        if (PassCheck.IsMaxLevel())
        {
            var last = PassCheck.GetCurLvExp();
            medalExpTxt.Content = LangText.GetFormat("medalExp", last, last);
            bar.StartEffectByImage(1, isAnimated: false);
        }
        else
        {
            var needed = PassCheck.GetNextLvNeedExp(level);
            var gained = int.TryParse(LevelTxt.Content, out var shown) ? PassCheck.CurLv - shown : 0;
            medalExpTxt.Content = LangText.GetFormat("medalExpNext", exp, needed, level + 1);
            bar.StartEffectByImage((float)exp / needed + gained, isAnimated: true);
        }

        levelNumber.StartEffect(level);
        WaitingRewardsText.Content = level == 0 ? LangText.GetText("Pass_TrackNote") : LangText.GetFormat("Pass_TrackWaits", level);
    }

    /// <param name="showsLevels">Whether the page of the levels is open, which has the button that sells the paid track. The page of the missions has the
    /// button that shows the next level's rewards.</param>
    public void RefreshBtnEnable(bool showsLevels)
    {
        if (levelNumber is null)
            return;
        var price = ProductControl.I.GetPrice(PassCheckControl.PaidTrackProductId);
        UnLockBtn.SceneObject.SetActive(showsLevels && !PassCheck.IsQualify && !PassCheckControl.IsTrackEarnedByVideos && price is not null);
        if (price is not null)
            UnLockBtn.GetComponent<KitButton>()!.SetPrice(price.Value);
        BuyExpBtn.SceneObject.SetActive(!showsLevels && !PassCheck.IsMaxLevel());
    }

    protected override void OnFrame()
    {
        var left = Math.Max(0, PassCheck.EndTime - ServerControl.GetServerTimeLocal());
        TimeTip.Content = LangText.GetFormat("Left_Time", DateTools.FormatToDay(left));
    }

    private void CacheParts()
    {
        if (levelNumber is not null)
            return;
        levelNumber = AddComponent<NumScrollEffect>();
        levelNumber.Init(NumberAnimationSeconds, 0, NumberRiseDistance, LevelTxt);
        bar = new SlowSlider(BarAnimationSeconds, Slider);
        BuyExpBtn.AddClick(static () => UiModule.Show<BuyExpUI>());
        UnLockBtn.AddClick(static () => UiModule.Show<BuyMedalUI>());
        RuleBtn.AddClick(static () => UiModule.Show<MedalRuleTipUI>());
    }
}
