/*
 * Awake turns the boxes in ChallengeControl into two lists of packages, normal and extra, and
 * reveals them cell by cell. A tap on the open button replaces the boxes in both lists by their
 * contents, reserves and saves these, and then reveals them in the same cells. CloseSelf hands
 * over what was reserved under this window's type. The reward state decides which of the two
 * buttons is shown.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the boxes of the last infinity run, and half as many extra boxes. The player opens all of them, and then takes the contents.</summary>
public sealed class InfinityRewardUI : UIOrderBase, IUnclaimedRewardsWindow
{
    private const int ColumnCount = 5;
    private const float RevealIntervalSeconds = 0.15f;

    private readonly List<UserTempPackage> normalPackages = [];
    private readonly List<UserTempPackage> extraPackages = [];
    private RewardCells normalCells = null!;
    private RewardCells extraCells = null!;
    private RewardState rewardState;

    public InfinityRewardUI()
    {
        (Weight, UINode) = (100, EUINode.UIPopup);
        EnableLoading = UINeedLoadControl.Instance.CheckNeedLoad(GetType().FullName!);
    }

    private enum RewardState
    {
        NoBoxes,
        BoxesClosed,
        BoxesOpened,
    }

    private static TempDataManager TempDataManager => TempDataManager.Instance;

    /// <summary>Closes the window, and gives the player what came out of the boxes.</summary>
    public override void CloseSelf()
    {
        // The type argument has to match the one in ReservePackages, since the contents are
        // reserved under it.
        TempDataManager.GiveReserved<InfinityRewardUI>(ItemWayInfo.Default);
        RedDotCtr.I.NotifyAll(RedDotType.InfinityBox);
        base.CloseSelf();
    }

    protected override void InitializeComponent()
    {
        normalCells = new RewardCells(this, "SV_Normal", normalPackages, "BoxRewardItem") { ShowsNames = false };
        extraCells = new RewardCells(this, "SV_Extra", extraPackages, "BoxRewardItem") { ShowsNames = false };
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Open").AddClick(OnOpenClick);
        Get<Button>("Btn_Obtain").AddClick(CloseSelf);
        var kinds = ChallengeControl.I.InfinityBoxData.GroupBy(static box => box.ID).ToList();
        Get<ShowOrHide>("Boxes").SetState(kinds.Count > 0);
        Get<Text>("Nothing").Content = LangText.GetFormat("InfinityReward_Nothing", ConfigMgr.Instance.constSettingConfig.InfinityBoxMax);
        rewardState = kinds.Count > 0 ? RewardState.BoxesClosed : RewardState.NoBoxes;
        Get<LocalisedText>("ObtainWords").Key = kinds.Count > 0 ? "Win_Claim" : "jixu";
        Get<KitButton>("Btn_Obtain").UnlockAndSetLook(kinds.Count > 0 ? ButtonLook.Take : ButtonLook.Plain);
        // Every box becomes a package of its own with a count of 1, so equal boxes aren't merged
        // into one cell.
        normalPackages.AddRange(kinds.SelectMany(static kind => kind.Select(static box => new UserTempPackage(box.ID, 1))));
        // The half is rounded up for each kind separately: 3 boxes of one kind bring 2 extra ones,
        // and single boxes of two kinds bring 1 each.
        extraPackages.AddRange(kinds.SelectMany(static kind => Enumerable.Range(0, (kind.Count() + 1) / 2).Select(_ => new UserTempPackage(kind.Key, 1))));
        ShowAndGetRewards(normalCells, "SV_Normal");
        ShowAndGetRewards(extraCells, "SV_Extra");
    }

    // Replaces the boxes by their contents.
    private static void OpenBoxes(RewardCells cells, List<UserTempPackage> packages)
    {
        // ConvertAll makes a new list, so the boxes to open outlive the clearing of the packages,
        // which then take the contents.
        var boxes = packages.ConvertAll(static package => new UserItemData(package.mItemID, package.mItemNum));
        cells.Clear();
        cells.ShowsNames = true;
        packages.Clear();
        TempDataManager.PreIdentify(TempDataManager.MakeIdentify(boxes, packages));
    }

    private static void ReservePackages(List<UserTempPackage> packages, ItemWay way)
    {
        // Each list is reserved right after it is added, so that normal and extra contents keep
        // their own way.
        TempDataManager.AddTempPackages(packages, keepPending: false);
        TempDataManager.ReserveFor<InfinityRewardUI>(way);
    }

    /// <summary>
    /// Returns to the caller at the first wait, so the normal and extra cells are revealed side by
    /// side. The run that ends first brings the buttons back. With no cell or just one there is no
    /// wait, and all of it happens within the call.
    /// </summary>
    private async void ShowAndGetRewards(RewardCells cells, string view)
    {
        Get("Btn_Open").SetActive(false);
        Get("Btn_Obtain").SetActive(false);
        cells.UpdateCells();
        Get<ScrollView>(view).Enabled = cells.Count > ColumnCount;
        for (var i = 0; i < cells.Count; i++)
        {
            // The first cell appears at once, so 6 cells take 5 waits, or 0.75 seconds.
            if (i > 0)
                await Wait.RealSeconds(RevealIntervalSeconds);
            // The window may have been closed during the wait, and its cells must not be touched
            // after that.
            if (m_isDispose)
                return;
            cells.RevealCell(i);
        }

        UpdateButtons();
    }

    private void UpdateButtons()
    {
        Get("Btn_Open").SetActive(rewardState == RewardState.BoxesClosed);
        Get("Btn_Obtain").SetActive(rewardState != RewardState.BoxesClosed);
    }

    private void OnOpenClick()
    {
        if (rewardState != RewardState.BoxesClosed)
            return;
        // Changed before the boxes are opened, so that a further tap is turned away above and
        // can't draw again.
        rewardState = RewardState.BoxesOpened;
        OpenBoxes(normalCells, normalPackages);
        OpenBoxes(extraCells, extraPackages);
        // Comes before the reveal, so closing the window halfway through it still gives all the
        // contents.
        SaveBoxContents();
        ShowAndGetRewards(normalCells, "SV_Normal");
        ShowAndGetRewards(extraCells, "SV_Extra");
        // Both reveals have just hidden the buttons. This shows the obtain button without waiting
        // for them to end.
        UpdateButtons();
    }

    // Saves the contents in place of the boxes, so that quitting the game neither loses them nor allows another draw.
    private void SaveBoxContents()
    {
        ChallengeControl.I.CountAndClearOpenedBoxes();
        ReservePackages(normalPackages, ItemWay.产出_维度探险通常奖励);
        ReservePackages(extraPackages, ItemWay.产出_维度探险月卡奖励);
        CloudSaveManager.Instance.SaveToCloud();
    }
}
