/*
 * Turns an item's effects into calls to the controls that own what is given, such as energy,
 * items, ships, packs or saved data. A list is split into single effects, and Apply runs each one
 * inside its own error handling, choosing by the key and reading values by position.
 * ShowPurRewards and ShowDemRewards have methods of their own, because they also read and change
 * saved purchase data.
 */
namespace Proj_pavik;

/// <summary>Carries out the effects of items. Some items stand for a ship, a pilot or equipment; this class finds out for which one.</summary>
public static partial class ItemEffectInterpreter
{
    /// <summary>
    /// GiveSelectedGiftPack passes this reason on, so the way given to Interpreter has no influence
    /// on that effect.
    /// </summary>
    private static readonly ItemWayInfo BoughtPackReason = new(ItemWay.产出_神秘晶石内购, "");

    /// <param name="count">The number of items whose effect is carried out.</param>
    public static void Interpreter(ItemEffect[]? effects, ItemWayInfo way, int count)
    {
        // Null counts as an empty list. The overload handles errors per effect, so one with
        // unreadable values doesn't keep the later ones from running.
        foreach (var effect in effects ?? [])
            Interpreter(effect, way, count);
    }

    /// <inheritdoc cref="Interpreter(ItemEffect[], ItemWayInfo, int)"/>
    public static void Interpreter(ItemEffect effect, ItemWayInfo way, int count)
    {
        try
        {
            Apply(effect, way, count);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            // Only format and overflow errors end here; other exceptions reach the caller and also
            // stop the remaining effects.
            Log.Error($"An item's effect {effect.key} with '{string.Join(", ", effect.values)}' does nothing: {failure.Message}");
        }
    }

    // The count is used only for effects that give experience or fuel. All other effects contain their own amounts.
    private static void Apply(ItemEffect effect, ItemWayInfo way, int count)
    {
        var first = effect.GetStr(0);
        switch (effect.key)
        {
            case ItemEffectEnum.AddEnergy:
                EnergyControl.Instance.AddEnergy(effect.GetInt(0), way);
                break;
            case ItemEffectEnum.AddItem:
                // This overload never uses the item at once, even if its row has AutoConsume, so
                // no further effect starts here. With the values 100 and 5, the player gets 5 of
                // item 100, even if count is 3.
                UserItemControl.I.AddItem(new UserItemData(effect.GetInt(0), effect.GetInt(1)), way);
                break;
            case ItemEffectEnum.AddBattleItemRate:
                ItemDropManager.Instance.AddBattleItemRate(effect.GetInt(0), effect.GetInt(1));
                break;
            case ItemEffectEnum.AddInIDSegment:
                UserItemControl.I.AddItem(GetItemIDInSegment(effect, 1), way);
                break;
            case ItemEffectEnum.AddExp:
                PassCheckControl.I.AddExp(count);
                break;
            case ItemEffectEnum.AddRandomItem:
                UserItemControl.I.AddItem(GetRandomItemDatas(effect), way);
                break;
            case ItemEffectEnum.AddEquipment or ItemEffectEnum.AddFixedEquipment or ItemEffectEnum.AddRandomEquipment:
                // If no piece can be made from the effect, nothing is added.
                if (CreateEquipment(effect) is { } piece)
                    EquipmentControl.I.AddEquipment(piece);
                break;
            case ItemEffectEnum.AddPlayerShip:
                if (PlayerShipDictionary.GetParam(GetPlayerShipByEffect(effect)) is { } ship)
                    PlayerShipControl.I.UnlockShip(ship.ShipID, ship.Star, 1);
                break;
            case ItemEffectEnum.AddWingMan:
                WingmanControl.I.AddWingman(GetWingmanByEffect(effect), way);
                break;
            case ItemEffectEnum.AddDailyPack:
                DailyPackControl.I.GetDailyPackReward(effect.GetInt(0), isFree: false);
                break;
            case ItemEffectEnum.AddPiecePack:
                PieceStoreControl.I.GiveBoughtPack(effect.GetInt(0));
                break;
            case ItemEffectEnum.AddPilotPack:
                PilotStoreControl.I.GiveBoughtPack(effect.GetInt(0));
                break;
            case ItemEffectEnum.AddPieceWeek:
                PieceStoreControl.I.StartWeekCard();
                break;
            case ItemEffectEnum.AddPilotWeek:
                PilotStoreControl.I.StartWeekCard();
                break;
            case ItemEffectEnum.BuyAutoBattlePack:
                PlayDataControl.I.SetData(StrConst.AutoBattlePack, 1);
                break;
            case ItemEffectEnum.SendMessage:
                MsgDispatcher.SendMessage(first);
                break;
            // In these six cases the first value names the data and the second is the number. The
            // digit in the key chooses the store: 1 for DailyDataControl, 2 for PlayDataControl, 3
            // for SetDataManager.
            case ItemEffectEnum.AlterData1:
                DailyDataControl.I.SetData(first, effect.GetInt(1));
                break;
            case ItemEffectEnum.AlterData2:
                PlayDataControl.I.SetData(first, effect.GetInt(1));
                break;
            case ItemEffectEnum.AlterData3:
                SetDataManager.Instance.SetData(first, effect.GetInt(1));
                break;
            case ItemEffectEnum.AddData1:
                DailyDataControl.I.AddData(first, effect.GetInt(1));
                break;
            case ItemEffectEnum.AddData2:
                PlayDataControl.I.AddData(first, effect.GetInt(1));
                break;
            case ItemEffectEnum.AddData3:
                SetDataManager.Instance.AddData(first, effect.GetInt(1));
                break;
            case ItemEffectEnum.ShowPurRewards:
                GiveSelectedGiftPack(effect);
                break;
            case ItemEffectEnum.ShowDemRewards:
                AddWithFirstPurchaseBonus(effect);
                break;
            case ItemEffectEnum.AddConditionPack:
                ConPackControl.I.GivePlayerLTC(effect.GetInt(0));
                break;
            case ItemEffectEnum.AddFule:
                ExploreSystemControl.DataFacade.AddFule(count);
                break;
            case ItemEffectEnum.AddPieceActCount:
                PieceActControl.I.GiveBoughtOffer();
                break;
            case ItemEffectEnum.AddCOSPackCount:
                CallOfShipActControl.I.GiveBoughtPack();
                break;
        }
    }

    /// <summary>
    /// The effect holds only the items. The pack comes from the selection saved in PlayDataControl,
    /// which must be set before this runs.
    /// </summary>
    private static void GiveSelectedGiftPack(ItemEffect effect)
    {
        var belong = PlayDataControl.I.GetData(StrConst.LTGiftPackSelectedBelong);
        new LTGiftPack(belong).SetRewardState(PlayDataControl.I.GetData(StrConst.LTGiftPackSelectedIndex), GiftPackState.Obatained);
        TempDataManager.Instance.ShowAndGive(ReadItems(effect, valuesEach: 2), BoughtPackReason);
        LTGiftPackControl.I.CheckGiftPackContent(belong);
        LTGiftPackControl.I.FreshGiftPack();
    }

    private static void AddWithFirstPurchaseBonus(ItemEffect effect)
    {
        // The third value of the first group completes the key, so all groups of an effect share
        // one purchase mark.
        var boughtKey = "PruchaesBuyTime" + effect.GetInt(2);
        // While the mark is 0, each item's count is multiplied by 2: the values 5, 10, 3 give 20
        // of item 5 the first time and 10 later.
        var factor = PlayDataControl.I.GetData(boughtKey) == 0 ? 2 : 1;
        var items = ReadItems(effect, valuesEach: 3).ConvertAll(item => new UserItemData(item.ID, RewardPackages.Multiply(item.Num, factor)));
        TempDataManager.Instance.AddTempPackages(items, keepPending: false);
        // Must come after the factor is read, or the first purchase would get no bonus.
        PlayDataControl.I.SetData(boughtKey, 1);
    }

    /// <summary>
    /// Only the first two values of a group are used, so valuesEach must be at least 2. An
    /// incomplete last group is dropped: in pairs, 7, 3, 8, 1, 9 give 3 of item 7 and 1 of item 8.
    /// </summary>
    private static List<UserItemData> ReadItems(ItemEffect effect, int valuesEach)
        => [.. effect.values.Chunk(valuesEach).Where(entry => entry.Length == valuesEach).Select(static entry => new UserItemData(entry[0], entry[1]))];
}
