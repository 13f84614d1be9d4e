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

    private NumScrollEffect? levelNumberAnimation;
    private SlowSlider? bar;

    private static PassCheckControl PassCheckControl => PassCheckControl.I;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>Resets the displayed level. The display can only count upwards, but the level in a new season may be lower.</summary>
    public void ResetDisplayedLevel() => levelNumberAnimation?.ResetValue();

    public void RefreshShowUI(bool isQualify)
    {
        CacheParts();
        AdvanceEffect.SetActive(isQualify);
        UpdateExpAndLv(PassCheckControl.CurLv, PassCheckControl.CurExp);
    }

    /// <summary>Fills the bar once for each level that the player has gained, and rolls the number up to the new level.</summary>
    public void UpdateExpAndLv(int level, int exp)
    {
        if (levelNumberAnimation is null || bar is null)
            return;
        if (PassCheckControl.IsMaxLevel())
        {
            var last = PassCheckControl.GetCurLvExp();
            medalExpTxt.Content = LangText.GetFormat("medalExp", last, last);
            bar.StartEffectByImage(1, isAnimated: false);
        }
        else
        {
            var needed = PassCheckControl.GetNextLvNeedExp(level);
            var gained = int.TryParse(LevelTxt.Content, out var shown) ? PassCheckControl.CurLv - shown : 0;
            medalExpTxt.Content = LangText.GetFormat("medalExpNext", exp, needed, level + 1);
            bar.StartEffectByImage((float)exp / needed + gained, isAnimated: true);
        }

        levelNumberAnimation.StartEffect(level);
        WaitingRewardsText.Content = level == 0 ? LangText.GetText("Pass_TrackNote") : LangText.GetFormat("Pass_TrackWaits", level);
    }

    /// <param name="showsLevels">Whether the page of the levels is open, which has the button that sells the paid track. The page of the missions has the
    /// button that shows the next level's rewards.</param>
    public void RefreshBtnEnable(bool showsLevels)
    {
        if (levelNumberAnimation is null)
            return;
        var price = ProductControl.I.GetPrice(PassCheckControl.PaidTrackProductId);
        UnLockBtn.SceneObject.SetActive(showsLevels && !PassCheckControl.IsQualify && !PassCheckControl.IsTrackEarnedByVideos && price is not null);
        if (price is not null)
            UnLockBtn.GetComponent<KitButton>()!.SetPrice(price.Value);
        BuyExpBtn.SceneObject.SetActive(!showsLevels && !PassCheckControl.IsMaxLevel());
    }

    protected override void OnFrame()
    {
        var left = Math.Max(0, PassCheckControl.EndTime - ServerControl.GetServerTimeLocal());
        TimeTip.Content = LangText.GetFormat("Left_Time", DateTools.FormatToDay(left));
    }

    private void CacheParts()
    {
        if (levelNumberAnimation is not null)
            return;
        levelNumberAnimation = AddComponent<NumScrollEffect>();
        levelNumberAnimation.Init(NumberAnimationSeconds, 0, NumberRiseDistance, LevelTxt);
        bar = new SlowSlider(BarAnimationSeconds, Slider);
        BuyExpBtn.AddClick(static () => UIModule.Show<BuyExpUI>());
        UnLockBtn.AddClick(static () => UIModule.Show<BuyMedalUI>());
        RuleBtn.AddClick(static () => UIModule.Show<MedalRuleTipUI>());
    }
}
