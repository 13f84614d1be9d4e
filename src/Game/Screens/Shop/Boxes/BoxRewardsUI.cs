using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows the rewards of boxes that the player has just opened. They fly out of the boxes one by one, a video brings some more, and the player gets all of them
/// when the window closes. Opened with the kind of box (SupplyType) and the source of the rewards (ItemWayInfo).
/// </summary>
public sealed class BoxRewardsUI : UIOrderBase, IUnclaimedRewardsWindow
{
    private const int Columns = 5;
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

    private readonly IEnumerable<UserTempPackage> pendingRewards = TempDataManager.Instance.ReserveFor<BoxRewardsUI>();
    private SupplyType box = SupplyType.EquipmentBoxSmall;
    private ItemWayInfo way = ItemWayInfo.Default;
    private RewardCells cells = null!;
    private FeaturedReward featuredReward = null!;
    private KitHurry tapWatcher = null!;
    private BtnVideo extra = null!;
    private ScrollView scrollView = null!;
    private int visibleRowCount;
    private int flying;
    private bool isObtained;

    public BoxRewardsUI() => (Weight, UINode) = (80, EUINode.UITip);

    private int ExtraRewardCount => SupplyInfoDictionary.GetParam((int)box)?.adReward ?? 0;

    /// <summary>Closes the window, and gives the player the rewards.</summary>
    public override void CloseSelf()
    {
        Obtain();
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
        way = GetArg<ItemWayInfo>(1) ?? way;
        cells = new RewardCells(this, "ScrollRewards", pendingRewards, "BoxRewardItem") { HasNames = false };
        featuredReward = new FeaturedReward(this);
        tapWatcher = Get<KitHurry>("Background");
        extra = Get<BtnVideo>("Btn_Extra");
        scrollView = Get<ScrollView>("ScrollRewards");
        visibleRowCount = (int)scrollView.SceneObject.RectTransform.Height / (CellHeight + Spacing);
    }

    protected override void Awake()
    {
        base.Awake();
        foreach (var (effect, _) in BoxEffects.Values)
            Get(effect).SetActive(BoxEffects.TryGetValue(box, out var look) && look.Effect == effect);
        if (BoxEffects.TryGetValue(box, out var own))
            extra.ResetVideoBtnData(own.Video);
        extra.SetText(LangText.GetFormat("ExtraRewards", ExtraRewardCount));
        extra.newAddVideoPlayCallBack(TakeExtraRewards, firstReport: $"{box}");
        Get<Button>("Btn_Obtain").AddClick(CloseSelf);
        if (cells.Update() == cells.Count)
            ShowButtons(offersExtra: true);
        else
            Run(ShowRewards(0, OpeningSeconds, showExtra: true));
    }

    private void Obtain()
    {
        if (isObtained)
            return;
        isObtained = true;
        TempDataManager.Instance.GiveReserved<BoxRewardsUI>(way);
        PlayerPropertiesManager.Instance.ShowPowerChange();
    }

    private void TakeExtraRewards(bool isWatched)
    {
        if (!isWatched || isObtained)
            return;
        var store = StoreControl.I;
        var items = box is SupplyType.EquipmentBoxSmall or SupplyType.EquipmentBoxMiddle
            ? store.GetEquipBoxSupplyReward(box, ExtraRewardCount)
            : store.GetSupplyReward(box, ExtraRewardCount);
        TempDataManager.Instance.AddTempPackages(items, keepPending: true);
        TempDataManager.Instance.ReserveFor<BoxRewardsUI>();
        CloudSaveManager.Instance.SaveToCloud();
        Run(ShowRewards(cells.Update(), RevealIntervalSeconds, showExtra: false));
    }

    private IEnumerator ShowRewards(int first, float delay, bool showExtra)
    {
        tapWatcher.Begin();
        scrollView.SceneObject.SetActive(true);
        scrollView.Vertical = false;
        Get("Txt_Tips").SetActive(false);
        extra.SceneObject.SetActive(false);
        Get("Btn_Obtain").SetActive(false);
        yield return Wait.RealSeconds(delay);
        for (var next = first; next < cells.Count; next++)
        {
            if (next == first || next % Columns == 0)
            {
                // Waits until no reward is flying. Otherwise the list would scroll, and the reward would miss its cell.
                yield return Wait.Until(() => flying == 0);
                ScrollToRow(next / Columns);
            }

            Fly(next);
            if (cells[next].CheckIsWingman || cells[next].CheckIsPilot)
            {
                yield return Wait.Until(() => flying == 0);
                cells[next].ShowWingmanObtain();
                yield return Wait.Until(static () => !FeaturedReward.IsPresenting);
            }

            for (var left = RevealIntervalSeconds; left > 0 && !tapWatcher.HasTapped; left -= Time.UnscaledDelta)
                yield return null;
        }

        yield return Wait.Until(() => flying == 0);
        ShowFeaturedReward();
        ShowButtons(showExtra);
        scrollView.Vertical = true;
        tapWatcher.End();
    }

    private void ScrollToRow(int row)
    {
        if (row >= visibleRowCount)
            scrollView.Content!.AnchoredPosition = scrollView.Content.AnchoredPosition with { Y = (row - visibleRowCount + 1) * (CellHeight + Spacing) };
    }

    private void Fly(int place)
    {
        if (tapWatcher.HasTapped)
        {
            cells.RevealCell(place);
            return;
        }

        var cell = cells[place];
        Get<ParticleSystem>("ParticleS").StartColor = ColorConst.GetColorByRare(cell.GetItemRare());
        var trail = Get("pavik_eff_tuowei").Clone(Get("Content_tuowei").Transform);
        trail.SetActive(true);
        flying++;
        var flight = Tween.Between(trail.Transform.Position, cell.transform.Position, FlightSeconds, at => trail.Transform.Position = at);
        flight.EndWhenDestroyed(trail).Unscaled().OnFinished(() =>
        {
            flying--;
            cells.RevealCell(place);
            trail.Destroy();
        });
    }

    private void ShowFeaturedReward()
    {
        Get("Boxes").SetActive(false);
        Get("Best").SetActive(true);
        cells.Choose(featuredReward.Show(pendingRewards));
        // If there is only one reward, the large picture above the list already shows it, so no list is needed.
        scrollView.SceneObject.SetActive(cells.Count > 1);
    }

    private void ShowButtons(bool offersExtra)
    {
        extra.SetVisible(offersExtra && ExtraRewardCount > 0);
        var hasExtra = extra.SceneObject.ActiveSelf;
        Get("Btn_Obtain").SetActive(true);
        Get<KitButton>("Btn_Obtain").Show(hasExtra ? ButtonLook.Plain : ButtonLook.Take);
        Get<LocalisedText>("ObtainWords").Key = hasExtra ? "BoxRewards_Take" : "Win_Claim";
    }
}
