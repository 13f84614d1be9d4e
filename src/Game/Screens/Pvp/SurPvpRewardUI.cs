/*
 * Lists the rewards whose type is WinRewardType and draws the player's wins as a bar. Awake places
 * the cells and creates the bar's layout, which SetProgress needs, and then calls RefreshUI.
 * RefreshUI runs again on each wakeup and after a claim; it updates check marks and button, but
 * moves the bar and the list when the wins differ from displayedWins.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the weekly rewards for wins in survival matches side by side, and below them a bar that fills up with each win.</summary>
public sealed class SurPvpRewardUI : UIOrderBase
{
    private const int WinRewardType = 1;
    private const int ArrowDistance = 10;

    private Cells<SurPvpRewardItem> rewardItems = null!;
    private RectTransform scrollContent = null!;
    private WinRewardBarLayout winRewardBarLayout = null!;
    /// <summary>
    /// Starts at -1 so that even 0 wins differ from it and the first RefreshUI draws the bar.
    /// </summary>
    private int displayedWins = -1;

    public SurPvpRewardUI() => Weight = 60;

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    /// <summary>
    /// Keeps the order of the config, which has to be ascending by wins: the bar's layout expects
    /// that, and RefreshUI takes the first row above the wins as the next reward.
    /// </summary>
    private static List<SurPvpRewardConfig> WinRewardConfigs => [.. SurPvpRewardConfigDictionary.GetParamList().Where(static row => row.type == WinRewardType)];

    public override void OnWakeup()
    {
        base.OnWakeup();
        RefreshUI();
    }

    public void RefreshUI()
    {
        foreach (var cell in rewardItems)
            cell.RefreshItem();
        var button = Get<KitButton>("Btn_Obtain");
        var wins = PvpMatchControl.GetSurPvpWinTime();
        // Only a new week changes the wins here; otherwise the list stays where the player has scrolled it.
        if (wins != displayedWins)
            SetProgress(wins);
        if (PvpMatchControl.CheckHasRewardObtain())
            button.UnlockAndSetLook(ButtonLook.Take);
        else if (WinRewardConfigs.Find(row => row.NeedTimes > wins) is { } next)
            button.Lock(LangText.GetFormat("SurReward_Missing", next.NeedTimes - wins));
        else
            button.Lock(LangText.GetText("Packs_NextWeek"));
    }

    protected override void InitializeComponent()
    {
        rewardItems = Cells<SurPvpRewardItem>("Content_Reward");
        scrollContent = Get("Content_Reward").RectTransform;
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("Btn_Obtain").AddClick(OnObtainClick);
        var rows = WinRewardConfigs;
        winRewardBarLayout = new WinRewardBarLayout([.. rows.Select(static row => row.NeedTimes)]);
        rewardItems.Show(rows.Index(), static (cell, next) =>
        {
            cell.SetData(next.Item);
            cell.gameObject.RectTransform.AnchoredPosition = new Vector2(WinRewardBarLayout.GetRewardPosition(next.Index), 0);
        });
        scrollContent.Width = winRewardBarLayout.Width;
        Get("Img_ProgressBg").RectTransform.Width = winRewardBarLayout.Width;
        RefreshUI();
        var scroll = Get<ScrollView>("SV_Reward");
        scroll.Changed.Add(_ => UpdateArrows(scroll));
        UpdateArrows(scroll);
    }

    private void OnObtainClick()
    {
        if (PvpMatchControl.ObtainAllReward())
            RefreshUI();
        else
            EasyFunction.ShowMessage(LangText.GetText("noReward"));
    }

    private void SetProgress(int wins)
    {
        displayedWins = wins;
        var fill = winRewardBarLayout.GetFillWidth(wins);
        // With 0 wins and a first need above 0 the fill is -16, which is no valid width, so it is
        // cut to 0. The arrow uses the uncut value and stands at -6.
        Get("Img_Progress").RectTransform.Width = Math.Max(0, fill);
        Get("Img_Arrow").SetActive(!winRewardBarLayout.HasPassedLastReward(wins));
        Get("Img_Arrow").RectTransform.AnchoredPosition = new Vector2(fill + ArrowDistance, Get("Img_Arrow").RectTransform.AnchoredPosition.Y);
        // Moves the list so that the fill ends in the middle of the view. In a view 600 wide, a
        // fill of 547 gives -247, while a fill of 103 would give 197 and is capped at 1, so the
        // list isn't pulled away from its start.
        scrollContent.AnchoredPosition = new Vector2(Math.Min(Get("SV_Reward").RectTransform.Rect.Width / 2 - fill, 1), 0);
        Get<Text>("Txt_WinTime").Content = LangText.GetFormat("SurReward2", wins);
    }

    // Shows an arrow at each side where the list goes on.
    private void UpdateArrows(ScrollView scroll)
    {
        var place = scroll.NormalizedHorizontalPosition;
        // One step is the share of a single reward: with 5 rewards the left arrow shows from 0.2
        // on and the right one up to 0.8. Max avoids a division by zero in an empty list.
        var step = 1f / Math.Max(1, rewardItems.Count);
        Get("Img_ArrowLeft").SetActive(place >= step);
        Get("Img_ArrowRight").SetActive(place <= 1 - step);
    }
}
