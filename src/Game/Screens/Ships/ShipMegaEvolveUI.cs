/*
 * Draws the rank progress of one ship or wingman from ShipRankControl and sends the clicks on its
 * one purchase button back there. Refresh first draws the unit and fetches its rank row, which
 * decides whether the window stays open, and then redraws price, slots and attributes from that
 * state. Awake has to collect the slot cells before a refresh can fill them. A purchase ends in
 * the same Refresh, so the window holds no progress itself, only the cells and the choice to show
 * all slots.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window where a ship or wingman grows further after its last star: the player charges the slots of a rank one by one, and then buys the next rank.
/// Its arguments are the kind (STRItemType) and the id.
/// </summary>
public sealed class ShipMegaEvolveUI : UIOrderBase
{
    private readonly List<EvolveItem> slots = [];
    /// <summary>
    /// Survives a refresh: ShowSlots applies it again to each visible cell after filling it.
    /// </summary>
    private bool showsAllSlots;

    public ShipMegaEvolveUI() => Weight = 120;

    private static ShipRankControl ShipRankControl => ShipRankControl.I;

    private STRItemType Kind => GetArg<STRItemType>(0);

    private int UnitId => GetArg<int>(1);

    public override void Refresh()
    {
        // Without a rank row there is no price to show, so the window closes before the other
        // steps run.
        if (ShowEvolvingUnit() is not { } rank)
        {
            CloseSelf();
            return;
        }

        ShowPrice(rank);
        ShowSlots();
        ShowAttributes();
    }

    /// <summary>Updates the window, because the player may have got missing items in another window.</summary>
    public override void OnWakeup()
    {
        if (isInstance && !m_isDispose)
            Refresh();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Back").AddClick(CloseSelf);
        Get<Button>("Btn_Charge").AddClick(ChargeOrRankUp);
        Get<Button>("Ship").AddClick(ToggleShowAllSlots);
        Get<Button>("Img_NewLevel").AddClick(() => Get("Img_NewLevel").SetActive(false));
        // The cells already exist in the scene, so each is wrapped rather than created. Their
        // order under the parent becomes the slot index that ShowSlots and the charge effect rely
        // on.
        foreach (var place in Get("EvolveParents").GetChildrenTransform())
        {
            var slot = new EvolveItem();
            slot.InstantiateNoNewItem(place.SceneObject);
            slots.Add(slot);
        }
    }

    /// <returns>The row of the present rank, or null if the tables lack the ship or wingman, or its rank.</returns>
    private RankUp? ShowEvolvingUnit()
    {
        Get<Text>("Txt_Level").Content = $"LV.{ShipRankControl.GetShipRankLevel(Kind, UnitId)}";
        if (Kind == STRItemType.WingMan)
        {
            if (ShipRankControl.GetCurWmRankUp(UnitId) is not { } rank || WingmanDictionary.GetParam(UnitId) is not { } wingman)
                return null;
            ShowName(wingman.Name, wingman.Rare);
            Get<LargeDrawing>("HomeShipItem").Show(wingman, WingmanControl.I.GetWingmanStar(UnitId));
            return rank;
        }
        else
        {
            if (ShipRankControl.GetCurPlayerRankUp(UnitId) is not { } rank || ShipShowDataDictionary.GetParam(UnitId) is not { } ship)
                return null;
            ShowName(ship.name, ship.Rare);
            Get<LargeDrawing>("HomeShipItem").Show(ship, PlayerShipControl.I.GetShipStar(UnitId));
            return rank;
        }
    }

    private void ShowName(string name, int rare)
    {
        Get<LocalisedText>("ShipNameText").Key = name;
        Get<Image>("RareImg").SetSpriteAuto(StrConst.GetShipRare(rare));
    }

    private void ShowPrice(RankUp rank)
    {
        // Full slots turn the button from charging into buying the next rank. Nothing is left to
        // buy only when the slots are full and the rank is the highest; at the highest rank with
        // open slots, charging is still offered.
        var isFull = ShipRankControl.IsSlotMax(Kind, UnitId);
        var isDone = isFull && ShipRankControl.IsLevelMax(Kind, UnitId);
        Get("Charge").SetActive(!isDone);
        Get("Btn_Charge").SetActive(!isDone);
        Get("Img_Max").SetActive(isDone);
        if (isDone)
            return;
        var price = isFull ? rank.RankUpConsume : rank.ChargeConsume;
        OwnedCountFormatter.ShowOrHidePriceItem(price, 0, Get<KitCell>("Img_Coin"), Get<Text>("Txt_CoinCost"));
        OwnedCountFormatter.ShowOrHidePriceItem(price, 1, Get<KitCell>("Img_SP"), Get<Text>("Txt_SPCost"));
        var button = Get<KitButton>("Btn_Charge");
        var canPay = UserItemControl.I.IsItemEnough(price);
        // The button stays unlocked even when the player can't pay. Its click then still reaches
        // ChargeOrRankUp, where the result of RankUpShipSlot decides what follows.
        button.UnlockAndSetLook(canPay ? ButtonLook.Go : ButtonLook.Plain);
        var nextStep = isFull ? "RankUp" : "charge";
        button.SetText(LangText.GetText(canPay ? nextStep : "ExGoodsName23"));
    }

    private void ShowSlots()
    {
        // The number of charged slots is also the index of the next one. With 5 gains and 2
        // charged, cells 0 and 1 are drawn as charged, cell 2 gets SetPropShow(true), and any cell
        // from 5 on is hidden and skipped, as it has no gain to read.
        var charged = ShipRankControl.GetShipSlotLevel(Kind, UnitId);
        var gains = ShipRankControl.GetShipSlotProps(Kind, UnitId);
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].gameObject.SetActive(i < gains.Length);
            if (i >= gains.Length)
                continue;
            slots[i].SetData(gains[i], i < charged);
            slots[i].SetPropShow(i == charged);
            slots[i].ResetShow(showsAllSlots);
        }
    }

    private void ShowAttributes()
    {
        Cells<PropertiesShowItem>("PropContent")
            .Show(ShipRankControl.GetAllPropertiesByNowLevel(Kind, UnitId), static (line, gain) => line.SetAttribute(gain.Key, gain.Value));
        var hasNext = !ShipRankControl.IsLevelMax(Kind, UnitId);
        Get("Txt_NextProp").SetActive(hasNext);
        if (hasNext)
            Get<Text>("Txt_NextProp").Content = LangText.GetFormat("NextMegaProp", ShipRankControl.GetNextLevelProp(Kind, UnitId).ToString(plus: false));
    }

    private void ChargeOrRankUp()
    {
        Get("Img_NewLevel").SetActive(false);
        // Both values are read before the purchase, because it changes the progress they are
        // computed from. Afterwards they would no longer describe the step that was bought.
        var isRankUp = ShipRankControl.IsSlotMax(Kind, UnitId);
        var gained = ShipRankControl.GetNextLevelProp(Kind, UnitId);
        var isPaid = ShipRankControl.RankUpShipSlot(Kind, UnitId);
        // Runs after a failed purchase too. On success it comes before the effect, so that the
        // effect plays on a cell already drawn as charged.
        Refresh();
        if (!isPaid)
            return;
        if (isRankUp)
        {
            Get<Text>("Txt_Props").Content = gained.ToString(plus: true);
            Get("Img_NewLevel").SetActive(true);
        }
        else
        {
            KitSound.Play(AudioDefine.ui_activation_2029);
            // The count now includes the new slot, so a count of 3 means cell 2. An index outside
            // the list gives null, and no effect is played.
            slots.ElementAtOrDefault(ShipRankControl.GetShipSlotLevel(Kind, UnitId) - 1)?.ShowEffect();
        }

        PlayerPropertiesManager.Instance.ShowPowerChangeIfAny();
    }

    private void ToggleShowAllSlots()
    {
        showsAllSlots = !showsAllSlots;
        slots.ForEach(slot => slot.ResetShow(showsAllSlots));
    }
}
