/*
 * Reveals the rewards that TempDataManager holds in reserve for this window, and hands them over
 * once. InitializeComponent fills the fields that Awake relies on; Awake then starts the coroutine
 * ShowRewards, or goes straight to the buttons if no cell is left to reveal. A watched video
 * reserves more rewards and runs the same coroutine from the first new cell. The flights and the
 * coroutine share flyingTrailCount, which must be back at 0 before the list scrolls or the buttons
 * appear.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows the rewards of boxes that the player has just opened. They fly out of the boxes one by one, a video brings some more, and the player gets all of them
/// when the window closes. Opened with the kind of box (SupplyType) and the source of the rewards (ItemWayInfo).
/// </summary>
public sealed class BoxRewardsUI : UIOrderBase, IUnclaimedRewardsWindow
{
    private const int ColumnCount = 5;
    private const int CellHeight = 195;
    private const int Spacing = 10;
    private const float OpeningSeconds = 1;
    private const float FlightSeconds = 0.3f;
    private const float RevealIntervalSeconds = 0.15f;

    private static readonly Dictionary<SupplyType, (string Effect, int Video)> BoxEffects = new()
    {
        [SupplyType.Free] = ("pavik_eff_baoxiang_lan", 1009),
        [SupplyType.Advanced] = ("pavik_eff_baoxiang_zi", 1010),
        [SupplyType.Ultimate] = ("pavik_eff_baoxiang_hong", 1011),
        [SupplyType.EquipmentBoxSmall] = ("pavik_eff_baoxiang_huang1", 1015),
        [SupplyType.SpecialEquipmentBoxSmall] = ("pavik_eff_baoxiang_huang1", 1015),
        [SupplyType.EquipmentBoxMiddle] = ("pavik_eff_baoxiang_huang2", 1016),
        [SupplyType.SpecialEquipmentBoxMiddle] = ("pavik_eff_baoxiang_huang2", 1016),
        [SupplyType.EquipmentBoxLarge] = ("pavik_eff_baoxiang_huang3", 1017),
        [SupplyType.SpecialEquipmentBoxLarge] = ("pavik_eff_baoxiang_huang3", 1017),
    };

    /// <summary>
    /// ClaimExtraRewards reserves again but drops the result, so the code relies on this sequence
    /// to include rewards that are reserved later.
    /// </summary>
    private readonly IEnumerable<UserTempPackage> pendingRewards = TempDataManager.Instance.ReserveFor<BoxRewardsUI>();
    private SupplyType box = SupplyType.EquipmentBoxSmall;
    private ItemWayInfo rewardReason = ItemWayInfo.Default;
    private RewardCells rewardCells = null!;
    private FeaturedRewardView featuredRewardView = null!;
    private KitSkipOverlay skipOverlay = null!;
    private BtnVideo extraRewardButton = null!;
    private ScrollView scrollView = null!;
    /// <summary>
    /// Counts whole rows only: a list 640 high gives 640 / (195 + 10) = 3.
    /// </summary>
    private int visibleRowCount;
    /// <summary>
    /// FlyTrailToCell raises it at the start of a flight and lowers it at the end.
    /// </summary>
    private int flyingTrailCount;
    private bool isObtained;

    public BoxRewardsUI() => (Weight, UINode) = (80, EUINode.UITip);

    /// <summary>
    /// Falls back to 0 if the box has no supply row, and ShowButtons then offers no video.
    /// </summary>
    private int ExtraRewardCount => SupplyInfoDictionary.GetParam((int)box)?.adReward ?? 0;

    /// <summary>Closes the window, and gives the player the rewards.</summary>
    public override void CloseSelf()
    {
        ObtainRewards();
        base.CloseSelf();
    }

    public override void Dispose()
    {
        base.Dispose();
        PopUpManager.Instance.CheckPageHide(PopUpEnum.BoxReward, this);
    }

    protected override void InitializeComponent()
    {
        var kind = GetArg<SupplyType>(0);
        if (kind != SupplyType.None)
            box = kind;
        rewardReason = GetArg<ItemWayInfo>(1) ?? rewardReason;
        rewardCells = new RewardCells(this, "ScrollRewards", pendingRewards, "BoxRewardItem") { ShowsNames = false };
        featuredRewardView = new FeaturedRewardView(this);
        skipOverlay = Get<KitSkipOverlay>("Background");
        extraRewardButton = Get<BtnVideo>("Btn_Extra");
        scrollView = Get<ScrollView>("ScrollRewards");
        visibleRowCount = (int)scrollView.SceneObject.RectTransform.Height / (CellHeight + Spacing);
    }

    protected override void Awake()
    {
        base.Awake();
        // Some kinds share an effect, so the same object may be set twice. Comparing effect names
        // instead of kinds gives the same answer both times.
        foreach (var (effect, _) in BoxEffects.Values)
            Get(effect).SetActive(BoxEffects.TryGetValue(box, out var look) && look.Effect == effect);
        if (BoxEffects.TryGetValue(box, out var own))
            extraRewardButton.ResetVideoBtnData(own.Video);
        extraRewardButton.SetText(LangText.GetFormat("ExtraRewards", ExtraRewardCount));
        extraRewardButton.newAddVideoPlayCallBack(ClaimExtraRewards, firstReport: $"{box}");
        Get<Button>("Btn_Obtain").AddClick(CloseSelf);
        // The result is used as the index of the first cell to reveal, so a result equal to Count
        // means that there is none.
        if (rewardCells.UpdateCells() == rewardCells.Count)
            ShowButtons(offersExtra: true);
        else
            Run(ShowRewards(0, OpeningSeconds, showExtra: true));
    }

    private void ObtainRewards()
    {
        if (isObtained)
            return;
        // Set before the handover, so that a call which comes back here meanwhile, or a second
        // close, gives nothing more.
        isObtained = true;
        TempDataManager.Instance.GiveReserved<BoxRewardsUI>(rewardReason);
        PlayerPropertiesManager.Instance.ShowPowerChangeIfAny();
    }

    private void ClaimExtraRewards(bool isWatched)
    {
        // Once the rewards have been handed over, a video that ends late can't add to them.
        if (!isWatched || isObtained)
            return;
        var store = StoreControl.I;
        var items = box is SupplyType.EquipmentBoxSmall or SupplyType.EquipmentBoxMiddle
            ? store.GetEquipBoxSupplyReward(box, ExtraRewardCount)
            : store.GetSupplyReward(box, ExtraRewardCount);
        TempDataManager.Instance.AddTempPackages(items, keepPending: true);
        // The new items must join the reserve before the window closes, because GiveReserved hands
        // over what is reserved for this window. This also comes before UpdateCells, which looks
        // for new cells.
        TempDataManager.Instance.ReserveFor<BoxRewardsUI>();
        CloudSaveManager.Instance.SaveToCloud();
        // If UpdateCells returns 10 and there are now 13 cells, only cells 10 to 12 are revealed.
        Run(ShowRewards(rewardCells.UpdateCells(), RevealIntervalSeconds, showExtra: false));
    }

    private IEnumerator ShowRewards(int first, float delay, bool showExtra)
    {
        skipOverlay.Show();
        scrollView.SceneObject.SetActive(true);
        // A flight aims at the position that its cell had at the start, so the player mustn't
        // scroll until the reveal is over.
        scrollView.ScrollsVertically = false;
        Get("Txt_Tips").SetActive(false);
        extraRewardButton.SceneObject.SetActive(false);
        Get("Btn_Obtain").SetActive(false);
        yield return Wait.RealSeconds(delay);
        for (var next = first; next < rewardCells.Count; next++)
        {
            // The first cell always checks the scroll position, because an extra run may begin in
            // the middle of a row. After that, only each fifth cell does, as it starts a new row.
            if (next == first || next % ColumnCount == 0)
            {
                // Waits until no reward is flying. Otherwise the list would scroll, and the reward would miss its cell.
                yield return Wait.Until(() => flyingTrailCount == 0);
                ScrollToRow(next / ColumnCount);
            }

            FlyTrailToCell(next);
            // A wingman or pilot is presented on its own: its trail must land first, and the next
            // reward waits until the presentation is over.
            if (rewardCells[next].CheckIsWingman || rewardCells[next].CheckIsPilot)
            {
                yield return Wait.Until(() => flyingTrailCount == 0);
                rewardCells[next].ShowWingmanObtain();
                yield return Wait.Until(static () => !FeaturedRewardView.IsNewUnitPresented);
            }

            // Counts frame by frame instead of waiting for a fixed time, so that a tap cuts the
            // pause short at once.
            for (var left = RevealIntervalSeconds; left > 0 && !skipOverlay.WasTapped; left -= Time.UnscaledDelta)
                yield return null;
        }

        // A flight takes 0.3 seconds but the pause only 0.15, so the last trails may still be in
        // the air here.
        yield return Wait.Until(() => flyingTrailCount == 0);
        ShowFeaturedReward();
        ShowButtons(showExtra);
        scrollView.ScrollsVertically = true;
        skipOverlay.HideSoon();
    }

    private void ScrollToRow(int row)
    {
        // Puts the row at the bottom of the visible area. With three visible rows, row 2 needs no
        // scrolling, and row 3 moves the content by (3 - 3 + 1) * 205 = 205.
        if (row >= visibleRowCount)
            scrollView.Content!.AnchoredPosition = scrollView.Content.AnchoredPosition with { Y = (row - visibleRowCount + 1) * (CellHeight + Spacing) };
    }

    private void FlyTrailToCell(int place)
    {
        // After a tap, the remaining cells appear without a flight, so the counter isn't touched
        // and nothing has to be waited for.
        if (skipOverlay.WasTapped)
        {
            rewardCells.RevealCell(place);
            return;
        }

        var cell = rewardCells[place];
        Get<ParticleSystem>("ParticleS").StartColor = ColorConst.GetColorByRare(cell.GetItemRare());
        var trail = Get("pavik_eff_tuowei").Clone(Get("Content_tuowei").Transform);
        trail.SetActive(true);
        flyingTrailCount++;
        var flight = Tween.Between(trail.Transform.Position, cell.transform.Position, FlightSeconds, at => trail.Transform.Position = at);
        flight.EndWhenDestroyed(trail).UseUnscaledTime().OnFinished(() =>
        {
            flyingTrailCount--;
            rewardCells.RevealCell(place);
            trail.Destroy();
        });
    }

    private void ShowFeaturedReward()
    {
        Get("Boxes").SetActive(false);
        Get("Best").SetActive(true);
        rewardCells.MarkReward(featuredRewardView.ShowBestReward(pendingRewards));
        // If there is only one reward, the large picture above the list already shows it, so no list is needed.
        scrollView.SceneObject.SetActive(rewardCells.Count > 1);
    }

    private void ShowButtons(bool offersExtra)
    {
        extraRewardButton.UpdateVisibility(offersExtra && ExtraRewardCount > 0);
        // Read back after the update instead of repeating the condition, so that the look and
        // words of the other button match what is on screen.
        var hasExtra = extraRewardButton.SceneObject.ActiveSelf;
        Get("Btn_Obtain").SetActive(true);
        Get<KitButton>("Btn_Obtain").UnlockAndSetLook(hasExtra ? ButtonLook.Plain : ButtonLook.Take);
        Get<LocalisedText>("ObtainWords").Key = hasExtra ? "BoxRewards_Take" : "Win_Claim";
    }
}
