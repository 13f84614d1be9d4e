using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A page of home with all ships or all wingmen: one stands in the lamplight and grows, the others wait in the strip below.</summary>
public abstract class HangarUI : UIOrderBase
{
    private const float SecondsOfMark = 3;

    // Heavier windows leave the model in sight.
    private const int HeaviestCover = 99;

    private HangarUnit? videoUnit;
    private float markSeconds;

    protected HangarUI()
    {
        Weight = 1;
        InitUIShowState(UIShowState.ShowAll, UIShowState.Show1);
    }

    protected List<ShipCustomItem> Cells { get; } = [];

    /// <summary>The one in the lamplight; none before the first frame.</summary>
    public HangarUnit? Unit { get; private set; }

    protected int Selected { get; private set; } = -1;

    /// <summary>The page of the others, ships or wingmen.</summary>
    protected abstract UIEnum OtherPage { get; }

    /// <summary>In the order of the strip.</summary>
    protected abstract IEnumerable<HangarUnit> Units { get; }

    /// <summary>Where the page begins.</summary>
    protected abstract int FirstIndex { get; }

    /// <summary>Whether the player may raise what he has.</summary>
    protected virtual bool CanGrow => true;

    private static UserItemControl Bag => UserItemControl.I;

    private KitButton LevelButton => Get<KitButton>("btnUpLevel");

    private BtnVideo VideoButton => Get<BtnVideo>("btnADUpLevel");

    public override void Refresh()
    {
        if (Cells.Count > 0)
            return;
        foreach (var unit in Units)
            AddCell(unit);
        Get<LocateScrollViewByPos>("Strip").InitScrollView([.. Cells.Select(static cell => (Transform)cell.rectTransform)]);
        Run(SelectFirst());
    }

    public override void OnWakeup()
    {
        ShowOtherPage();
        if (Unit is null)
            return;
        Cells.ForEach(static cell => cell.Refresh());
        Show(isAnimated: true);
    }

    public override void OnSleep(int weight)
    {
        if (weight <= HeaviestCover)
            ReleaseModel();
    }

    protected override void Awake()
    {
        base.Awake();
        Get("UpLevelImg").SetActive(false);
        Get("GetPropImg").SetActive(false);
        BindGrowth();
        BindWays();
        EveryFrame(TickLevelUpMark);
        ShowOtherPage();
    }

    /// <summary>Remembers it for the next time.</summary>
    protected abstract void Remember(int index);

    protected abstract void ShowModel(HangarUnit unit);

    protected abstract void ReleaseModel();

    /// <summary>The picture on the button that leads there.</summary>
    protected abstract string GetOtherPicture();

    protected virtual ShipCustomItem NewCell() => new();

    /// <summary>Everything but the model and the strip.</summary>
    protected virtual void ShowFacts(HangarUnit unit)
    {
        ShowName(unit);
        ShowAttributes(unit);
        ShowLevel(unit);
        Get("Btn_try").SetActive(!unit.IsOwned);
        Get("Go_Active").SetActive(!unit.IsOwned);
        Get("OptionPart").SetActive(unit.IsOwned && CanGrow);
        Get("LockPart").SetActive(!unit.IsOwned);
        if (unit.IsOwned)
            ShowGrowth(unit);
        else
            ShowWaysToGet(unit);
        foreach (var badge in (string[])["hongdian1", "hongdian2", "hongdian3"])
            Get<RedDotItem_ByID>(badge).SetID(unit.Id);
        // Whoever asks has the player told of his new power.
        Get<KitCounter>("ZhandouliText").CountTo(PlayerPropertiesManager.Instance.GetTotalRank());
    }

    private static UserItemData[] PriceOf(int[] pairs) => [.. ItemDropHelper.TwoValue2Item(pairs)];

    private static void Open(UIEnum screen, params object?[] args) => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, [screen, .. args]);

    private static void ShowItem(int[]? price)
    {
        if (price is [var item, ..])
            Module.Show<ItemDetalUI>(item);
    }

    private void AddCell(HangarUnit unit)
    {
        var (cell, index) = (NewCell(), Cells.Count);
        cell.Instantiate(Get("ShipCustomItem"), Get("Content").Transform);
        cell.gameObject.Name = $"{index + 1}";
        cell.Bind(unit, () => Select(index));
        Cells.Add(cell);
    }

    private IEnumerator SelectFirst()
    {
        yield return Wait.EndOfFrame;
        SwitchTo(FirstIndex);
    }

    // What was remembered may be gone from the tables.
    private void SwitchTo(int index)
    {
        if (Cells.Count == 0)
            return;
        index = Math.Clamp(index, 0, Cells.Count - 1);
        if (Cells[index].toggle.IsOn)
            Select(index);
        else
            Cells[index].toggle.IsOn = true;
        Get<LocateScrollViewByPos>("Strip").MoveToTarget(index);
    }

    private void Step(int by)
    {
        if (Cells.Count > 0)
            SwitchTo((Selected + by + Cells.Count) % Cells.Count);
    }

    private void Select(int index)
    {
        (Selected, Unit) = (index, Cells[index].Unit);
        Remember(index);
        HideMarks();
        Show(isAnimated: true);
    }

    private void Show(bool isAnimated)
    {
        if (Unit is null)
            return;
        ShowModel(Unit);
        ShowFacts(Unit);
        if (isAnimated)
            Get<ClipPlayer>("PropertiesAnimation").Play();
    }

    private void ShowName(HangarUnit unit)
    {
        Get<KeyedText>("ShipNameText").Key = unit.Name;
        Get<Image>("RareImg").SetSpriteAuto(StrConst.GetShipRare(unit.Rare));
        Get<StarItem>("Stars").SetStarWithUnActive(unit.Star);
        Get<Text>("Txt_ShipPower").Content = LangText.GetFormat("Hangar_Power", unit.Power);
        Get<Text>("Txt_Lv").Content = $"{unit.EffectCount}/{unit.Effects.Length}";
    }

    private void ShowAttributes(HangarUnit unit)
    {
        var attributes = unit.GetAttributes();
        for (var i = 0; i < 4; i++)
        {
            var line = Get<PropertiesShowItem>($"PropertiesShowItem{i}");
            line.SceneObject.SetActive(i < attributes.Count);
            if (i >= attributes.Count)
                continue;
            var (kind, value, gain) = attributes[i];
            if (gain == 0)
                line.SetAttribute(kind, value);
            else
                line.SetAttribute(kind, value, gain);
        }
    }

    private void ShowLevel(HangarUnit unit)
    {
        Get<Text>("LevelText").Content = LangText.GetFormat("Hangar_Level", unit.Level, unit.LevelCap);
        Get<KitBar>("LevelBar").Show((float)unit.Level / Math.Max(unit.LevelCap, 1));
        var next = unit.EffectCount;
        Get("NextEffect").SetActive(next < Math.Min(unit.Effects.Length, unit.EffectLevels.Length));
        if (Get("NextEffect").ActiveSelf)
            Get<Text>("NextEffect").Content = LangText.GetFormat("Hangar_NextEffect", unit.EffectLevels[next], unit.Effects[next].ToString(plus: true));
    }

    private void ShowGrowth(HangarUnit unit)
    {
        var canPay = Bag.IsItemEnough(unit.LevelPrice);
        var isOpen = !unit.IsGrown && unit.LevelBarrier.Length == 0;
        VideoButton.SetShown(isOpen && !canPay && unit.VideosLeft > 0);
        Get("Img_MaxLevel").SetActive(unit.IsGrown);
        LevelButton.SceneObject.SetActive(!unit.IsGrown && !VideoButton.SceneObject.ActiveSelf);
        LevelButton.SetPrice(isOpen ? PriceOf(unit.LevelPrice) : []);
        if (isOpen)
            LevelButton.Show(ButtonLook.Go);
        else
            LevelButton.Lock(unit.LevelBarrier);
        ShowStarUp(unit, isNext: !isOpen || !canPay);
    }

    private void ShowStarUp(HangarUnit unit, bool isNext)
    {
        var canPay = Get<ButtonPrice>("BtnItem_unlock").Show(PriceOf(unit.StarPrice));
        var button = Get<KitButton>("btnUpStar");
        button.SetText(LangText.GetText(unit.IsStarMax ? "MegaEvolve" : canPay ? "jinjie" : "ExGoodsName23"));
        button.Show(isNext && canPay && !unit.IsStarMax ? ButtonLook.Go : ButtonLook.Plain);
    }

    // Whatever can be paid now burns, and only one of the two.
    private void ShowWaysToGet(HangarUnit unit)
    {
        var canUnlock = Get<ButtonPrice>("BtnItem_locked").Show(PriceOf(unit.UnlockPrice));
        var unlock = Get<KitButton>("btnUnLock");
        Get("Unlock").SetActive(IsUnlockOffered(unit));
        unlock.SetText(LangText.GetText(canUnlock ? "jiesuo" : "ExGoodsName23"));
        unlock.Show(canUnlock ? ButtonLook.Go : ButtonLook.Plain);

        var price = unit.PurchasePrice;
        Get("Btn_Buy").SetActive(price.Length > 0);
        if (price.Length == 0)
            return;
        Get<BtnItemPay>("Btn_Buy").InitBtn(price, unit.PurchaseWay, isPaid => OnPaid(unit, isPaid));
        Get<KitButton>("Btn_Buy").Show(canUnlock ? ButtonLook.Plain : ButtonLook.Go);
    }

    protected virtual bool IsUnlockOffered(HangarUnit unit) => unit.UnlockPrice.Length > 0;

    private void BindGrowth()
    {
        Get<Button>("btnUpLevel").AddClick(OnUpLevel);
        // Another one may be shown when the video is over, or none.
        VideoButton.GivesLate = true;
        VideoButton.newAddVideoPlayCallBack(isWatched => OnAdUpLevel(videoUnit, isWatched), () => videoUnit = Unit);
        Get<Button>("btnUpStar").AddClick(OnUpStar);
        Get<Button>("btnUnLock").AddClick(OnUnlock);
    }

    private void BindWays()
    {
        Get<Button>("btnPreShip").AddClick(() => Step(-1));
        Get<Button>("btnNextShip").AddClick(() => Step(1));
        Get<Button>("btnSwitchFriend").AddClick(SwitchPage);
        Get<Button>("btnDetal").AddClick(() => Module.Show<WingmanDetalUI>(Unit?.Kind, Unit?.Look));
        Get<Button>("btnShipDetal").AddClick(() => ShowAttributeWindow(1));
        Get<Button>("btnZhandouli").AddClick(() => ShowAttributeWindow(0));
        Get<Button>("Btn_try").AddClick(() => Unit?.Try());
        Get<Button>("BtnItem_unlock").AddClick(() => ShowItem(Unit?.StarPrice));
        Get<Button>("BtnItem_locked").AddClick(() => ShowItem(Unit?.UnlockPrice));
    }

    private void ShowOtherPage() => Get<Image>("Img_switch").SetSpriteAuto(GetOtherPicture());

    private void ShowAttributeWindow(int tab)
    {
        if (Unit is { } unit)
            Module.Show<PlayerDetalUI>(unit.Kind, unit.Row is PlayerShip ship ? ship.id : unit.Id, tab);
    }

    private void SwitchPage()
    {
        if (!PlayDataManager.Instance.CheckPassWithUnlock(OtherPage, showMessage: true))
            return;
        ReleaseModel();
        CloseSelf();
        Open(OtherPage);
    }

    private void OnUpLevel()
    {
        if (Unit is not { } unit)
            return;
        if (unit.LevelBarrier.Length > 0)
            EasyFunction.ShowMessage(unit.LevelBarrier);
        else
            UpLevel(unit, unit.TryUpLevel);
    }

    private void OnAdUpLevel(HangarUnit? unit, bool isWatched)
    {
        if (unit is not null && isWatched)
            UpLevel(unit, unit.UpLevelByVideo);
    }

    private void UpLevel(HangarUnit unit, Func<bool> rise)
    {
        var (effects, before) = (unit.EffectCount, unit.GetAttributes());
        if (!rise() || !isInstance || m_isDispose)
            return;
        Show(isAnimated: false);
        if (unit != Unit)
            return;
        AutoSound.PlaySound(AudioDefine.ui_upgrade02_2037);
        ShowLevelUpMark(isNewEffect: unit.EffectCount > effects);
        var gains = Get<RisingNumbers>("Gains");
        foreach (var (was, now) in before.Zip(unit.GetAttributes()))
            if (now.Value > was.Value)
                gains.Add(EquipmentProperties.ToString(now.Kind, now.Value - was.Value, plus: true));
    }

    private void ShowLevelUpMark(bool isNewEffect)
    {
        Get("UpLevelImg").SetActive(!isNewEffect);
        Get("GetPropImg").SetActive(isNewEffect);
        Get<ClipPlayer>("Flash").Play();
        markSeconds = SecondsOfMark;
    }

    private void TickLevelUpMark()
    {
        if (markSeconds <= 0)
            return;
        markSeconds -= Time.Delta;
        if (markSeconds <= 0)
            HideMarks();
    }

    private void HideMarks()
    {
        markSeconds = 0;
        Get("UpLevelImg").SetActive(false);
        Get("GetPropImg").SetActive(false);
    }

    private void OnUpStar()
    {
        if (Unit is not { } unit)
            return;
        if (unit.IsStarMax)
            Module.Show<ShipMegaEvolveUI>(unit.Kind, unit.Id);
        else if (Array.Find(PriceOf(unit.StarPrice), static item => !Bag.IsItemEnough(item.ID, item.Num)) is { ID: not 0 } lacking)
            Bag.ShowLackingItem(lacking.ID);
        else if (HomeControl.CheckJumpUI(UIEnum.ShipUpStarUI, showMessage: true))
            OpenStarUp(unit);
    }

    private void OpenStarUp(HangarUnit unit)
    {
        ReleaseModel();
        CloseSelf();
        Open(UIEnum.ShipUpStarUI, unit.Kind, unit.Row);
    }

    private void OnUnlock()
    {
        if (Unit is { } unit && unit.TryUnlock())
            Welcome(unit);
    }

    private void OnPaid(HangarUnit unit, bool isPaid)
    {
        if (!isPaid)
            return;
        unit.TakePurchased();
        Welcome(unit);
    }

    // At once, so that nobody pays a second time.
    private void Welcome(HangarUnit unit)
    {
        Cells[Selected].Refresh();
        ShowFacts(unit);
        Module.Show<GetShipUI>(unit.Kind, unit.Row);
        CloudSaveManager.Instance.SaveToCloud();
    }
}
