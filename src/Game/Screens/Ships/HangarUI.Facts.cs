/*
 * Fills the texts, bars and buttons of the page from one HangarUnit. ShowUnitDetails is the way
 * in: it shows name, attributes and level, then updates the upgrade buttons for an owned unit or
 * the unlock buttons for one that is not. Nothing is remembered between calls, so it has to run
 * again after a selection, a new level or an unlock. The button methods also choose which button
 * is highlighted, by whether the player can pay.
 */
namespace Proj_pavik.UI.MainMenu;

/// <content>Shows the facts about the chosen ship or wingman, and the buttons for it.</content>
public abstract partial class HangarUI
{
    /// <summary>Returns whether the player can unlock the ship or wingman on this page, with plans or pieces.</summary>
    protected virtual bool IsUnlockOffered(HangarUnit unit) => unit.UnlockPrice.Length > 0;

    /// <summary>Shows everything about the ship or wingman except its model and its cell in the strip.</summary>
    protected virtual void ShowUnitDetails(HangarUnit unit)
    {
        ShowName(unit);
        ShowAttributes(unit);
        ShowLevel(unit);
        Get("Btn_try").SetActive(!unit.IsOwned);
        Get("Go_Active").SetActive(!unit.IsOwned);
        // An owned unit on a page where CanUpgrade is false shows neither this part nor LockPart.
        Get("OptionPart").SetActive(unit.IsOwned && CanUpgrade);
        Get("LockPart").SetActive(!unit.IsOwned);
        if (unit.IsOwned)
            UpdateUpgradeButtons(unit);
        else
            UpdateUnlockButtons(unit);
        foreach (var badge in (string[])["hongdian2", "hongdian3"])
            Get<RedDotItem_ByID>(badge).SetID(unit.Id);
        // GetTotalRank also tells the player if the power has changed.
        Get<KitCounter>("ZhandouliText").CountTo(PlayerPropertiesManager.Instance.GetTotalRank());
    }

    /// <summary>
    /// A price is a flat array of pairs that start with an item id, so four numbers stand for two
    /// items.
    /// </summary>
    private static UserItemData[] ToPriceItems(int[] pairs) => [.. ItemDropHelper.TwoValue2Item(pairs)];

    private void ShowName(HangarUnit unit)
    {
        Get<LocalisedText>("ShipNameText").Key = unit.NameKey;
        Get<Image>("RareImg").SetSpriteAuto(StrConst.GetShipRare(unit.Rarity));
        Get<StarItem>("Stars").SetStarWithUnActive(unit.Star);
        Get<Text>("Txt_ShipPower").Content = LangText.GetFormat("Hangar_Power", PowerFormatter.Format(unit.Power));
        Get<Text>("Txt_Lv").Content = $"{unit.UnlockedEffectCount}/{unit.UnlockableEffects.Length}";
    }

    private void ShowAttributes(HangarUnit unit)
    {
        var attributes = unit.GetAttributes();
        // The page has four lines. With three attributes the last line is hidden, and a fifth
        // attribute would not be shown.
        for (var i = 0; i < 4; i++)
        {
            var line = Get<PropertiesShowItem>($"PropertiesShowItem{i}");
            line.SceneObject.SetActive(i < attributes.Count);
            if (i >= attributes.Count)
                continue;
            var (kind, value, gain) = attributes[i];
            // Without a gain, the shorter overload is used, so that no increase of 0 is passed on.
            if (gain == 0)
                line.SetAttribute(kind, value);
            else
                line.SetAttribute(kind, value, gain);
        }
    }

    private void ShowLevel(HangarUnit unit)
    {
        Get<Text>("LevelText").Content = LangText.GetFormat("Hangar_Level", unit.Level, unit.LevelCap);
        // The cast avoids integer division, which would give 0 below the cap: level 30 of 40 gives
        // 0.75. Math.Max prevents a division by zero if the cap is 0.
        Get<KitBar>("LevelBar").Show((float)unit.Level / Math.Max(unit.LevelCap, 1));
        ShowNextEffect(unit);
    }

    private void ShowNextEffect(HangarUnit unit)
    {
        // Effects unlock in the order of the array, so the number of unlocked ones is also the
        // index of the next.
        var next = unit.UnlockedEffectCount;
        var line = Get<PropertiesShowItem>("NextEffect");
        // The next effect needs an entry in both arrays. With 5 effects but 4 unlock levels, index
        // 4 hides the line.
        line.SceneObject.SetActive(next < Math.Min(unit.UnlockableEffects.Length, unit.EffectUnlockLevels.Length));
        if (!line.SceneObject.ActiveSelf)
            return;
        // Comes before the two texts below, so that these stand whatever SetAttribute writes.
        line.SetAttribute(unit.UnlockableEffects[next].Key, unit.UnlockableEffects[next].Value);
        line.text.Content = LangText.GetFormat("Hangar_NextEffect", unit.EffectUnlockLevels[next]);
        line.text2!.Content = unit.UnlockableEffects[next].ToString(plus: true);
    }

    private void UpdateUpgradeButtons(HangarUnit unit)
    {
        var canPay = UserItemControl.IsItemEnough(unit.NextLevelPrice);
        // Says only that a next level exists and its requirement is met, not that the player can
        // pay for it.
        var isOpen = !unit.IsMaxLevel && unit.LevelRequirementText.Length == 0;
        // The video stands in for the price: it is offered only if the level is open, the player
        // can't pay and videos remain.
        VideoButton.UpdateVisibility(isOpen && !canPay && unit.RemainingVideoLevelUps > 0);
        Get("Img_MaxLevel").SetActive(unit.IsMaxLevel);
        // Reads the state that the line above has just set, so the order matters. It keeps the two
        // buttons from showing together.
        LevelUpButton.SceneObject.SetActive(!unit.IsMaxLevel && !VideoButton.SceneObject.ActiveSelf);
        LevelUpButton.SetPrice(isOpen ? ToPriceItems(unit.NextLevelPrice) : []);
        if (isOpen)
            LevelUpButton.UnlockAndSetLook(ButtonLook.Go);
        else
            LevelUpButton.Lock(unit.LevelRequirementText);
        // The star button may stand out only when the player can't buy a level now.
        UpdateStarButton(unit, isNext: !isOpen || !canPay);
    }

    private void UpdateStarButton(HangarUnit unit, bool isNext)
    {
        // Show displays the price and also returns whether the player can pay it. The text and the
        // highlight both follow from that, except at the last star.
        var canPay = Get<ButtonPriceView>("BtnItem_unlock").Show(ToPriceItems(unit.NextStarPrice));
        var button = Get<KitButton>("btnUpStar");
        var starKey = canPay ? "jinjie" : "ExGoodsName23";
        button.SetText(LangText.GetText(unit.IsStarMax ? "MegaEvolve" : starKey));
        button.UnlockAndSetLook(isNext && canPay && !unit.IsStarMax ? ButtonLook.Go : ButtonLook.Plain);
    }

    // Highlights the button that unlocks the ship or wingman if the player can pay for that, otherwise the one that buys it, but never both.
    private void UpdateUnlockButtons(HangarUnit unit)
    {
        var canUnlock = Get<ButtonPriceView>("BtnItem_locked").Show(ToPriceItems(unit.UnlockPrice));
        var unlock = Get<KitButton>("btnUnLock");
        Get("Unlock").SetActive(IsUnlockOffered(unit));
        unlock.SetText(LangText.GetText(canUnlock ? "jiesuo" : "ExGoodsName23"));
        unlock.UnlockAndSetLook(canUnlock ? ButtonLook.Go : ButtonLook.Plain);

        Get("btn_packUI").SetActive(unit.IsAvailableInActivity);
        var price = unit.PurchasePrice;
        Get("Btn_Buy").SetActive(price.Length > 0);
        // Without a purchase price, the buy button is hidden and needs no setup.
        if (price.Length == 0)
            return;
        // The callback holds on to this unit, so the purchase goes to it even if another is chosen
        // before the payment ends.
        Get<BtnItemPay>("Btn_Buy").InitBtn(price, unit.PurchaseReason, isPaid => OnPurchaseFinished(unit, isPaid));
        Get<KitButton>("Btn_Buy").UnlockAndSetLook(canUnlock ? ButtonLook.Plain : ButtonLook.Go);
    }
}
