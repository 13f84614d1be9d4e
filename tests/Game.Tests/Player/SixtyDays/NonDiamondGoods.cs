/*
 * Collects shop goods that cost no diamonds by calling the shop controls directly, without their
 * windows. BuyAndTakeAll makes the full round, while TakeFreeBoxesAndDraws takes just what is free
 * without a video. Both ask IsUnlocked before they touch a part of the shop, so a player early in
 * the campaign skips closed parts. Controls leave rewards waiting in TempDataManager, so purchases
 * and claims go through Loot, which pays them out before the next one.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Takes everything that the open parts of the shop give for nothing, for gold or for videos.</summary>
internal static class NonDiamondGoods
{
    private static StoreControl StoreControl => StoreControl.I;

    private static DailyPackControl DailyPackControl => DailyPackControl.I;

    public static void BuyAndTakeAll()
    {
        if (IsUnlocked(UIEnum.ShopUI))
            BuyForGoldOrVideos();
        if (IsUnlocked(UIEnum.DiamondShopUI))
            TakeRepeatedly(ConfigMgr.Instance.constSettingConfig.FreeDiamondCount, static () => StoreControl.ClaimFreeDiamonds(isWatched: true));
        if (IsUnlocked(UIEnum.EquipmentBoxUI))
            foreach (var row in SupplyInfoDictionary.GetParamList())
                if ((SupplyType)row.id is SupplyType.EquipmentBoxSmall or SupplyType.EquipmentBoxMiddle)
                    OpenEquipmentBoxes(new EquipmentBox(row));
        // RemainingCount is read once, before the first spin, so the spins that TurnWheel counts
        // do not shorten the loop.
        if (IsUnlocked(UIEnum.LuckyDrawUI))
            TakeRepeatedly(LuckyDrawControl.I.RemainingCount, TurnWheel);
        if (IsUnlocked(UIEnum.DailyPackageUI))
            TakePacks();
        if (IsUnlocked(UIEnum.PieceStoreUI))
            Loot.TakeRewardsOf(PieceStoreControl.I.ObtainFreeReward);
        if (IsUnlocked(UIEnum.PilotShopUI))
            Loot.TakeRewardsOf(PilotStoreControl.I.ObtainFreeReward);
    }

    /// <summary>Takes the boxes and calls that are free even without a video. Badges on the home screen lead to them.</summary>
    public static void TakeFreeBoxesAndDraws()
    {
        if (IsUnlocked(UIEnum.SupplyBoxUI))
        {
            if (StoreControl.IsBoxFree(SupplyType.Ultimate))
                Loot.TakeRewardsOf(static () => StoreControl.OpenSupplyBox(SupplyType.Ultimate, 1));
            if (StoreControl.IsBoxFree(SupplyType.Advanced))
                Loot.TakeRewardsOf(static () => StoreControl.OpenSupplyBox(SupplyType.Advanced, 1));
        }

        if (!IsUnlocked(UIEnum.PilotDrawUI) || !PilotControl.I.HasPilotFree())
            return;
        PilotControl.I.RecordFreeDrawUse();
        Loot.Take(UniversalDrawControl.I.DrawRewards(UniversalDrawType.Activity_Pilot, 1));
    }

    private static bool IsUnlocked(UIEnum screen) => HomeControl.CheckJumpUI(screen, showMessage: false);

    /// <summary>
    /// Pays out after each call, not once at the end. A count of zero or less does nothing.
    /// </summary>
    private static void TakeRepeatedly(int times, Action take)
    {
        for (var i = 0; i < times; i++)
            Loot.TakeRewardsOf(take);
    }

    private static void BuyForGoldOrVideos()
    {
        Loot.TakeRewardsOf(static () => StoreControl.OpenAdSupplyBox(isWatched: true));
        // TryBuy runs only for goods that are affordable and on sale. The loop buys the same goods
        // again until gold, stock or TryBuy itself says no.
        foreach (var goods in StoreControl.GetOrChooseDailyGoods().Concat(StoreControl.GetGoldGoods()))
            while (CanAfford(goods) && StoreControl.IsOnSale(goods) && StoreControl.TryBuy(goods))
                Loot.TakeWaitingRewards();

        // Goods for a video pass whatever gold the player has. Others must be priced in gold,
        // which keeps diamond goods out.
        static bool CanAfford(DailyGoods goods)
            => goods.IsPaidByVideo || (goods.purchaseType == Currency.Gold && UserItemControl.I.IsItemEnough(Currency.Gold, goods.goodsPrice));
    }

    private static void OpenEquipmentBoxes(EquipmentBox box)
    {
        if (!box.IsUnlocked)
            return;
        Loot.TakeRewardsOf(() => box.OpenFreeBox(isWatched: true));
        // A KeyId of 0 means that no key opens this box. The loop ends because opening a box uses
        // up keys.
        while (box.BoxConfig.KeyId > 0 && UserItemControl.I.GetItemNum(box.BoxConfig.KeyId) > 0)
            Loot.TakeRewardsOf(() => box.BuyAndOpen(1));
    }

    private static void TurnWheel()
    {
        var wheel = LuckyDrawControl.I;
        var fields = wheel.GetCurFortuneWheels();
        // Picks a field by weight: with weights 50, 30 and 20, a roll of 60 leaves 10 after the
        // first field and -20 after the second, so the second wins.
        var rest = Utils_Random.GetRandom(1, fields.Sum(static field => field.RWeight));
        var won = fields.Find(field => (rest -= field.RWeight) <= 0)!;
        Loot.Take([new UserItemData(won.RId, won.RNum)]);
        wheel.AddDailyCostCount(1);
        // Milestones follow the counted spin. What they leave waiting is paid by the TakeRewardsOf
        // call around TurnWheel.
        if (wheel.GetCurFortuneWheelTop() is { } cycle)
            for (var step = 0; step < cycle.NeedCount.Length; step++)
                if (wheel.CanClaimMilestone(cycle, step))
                    wheel.ReceiveAccumulateReward(cycle.id, step);
    }

    private static void TakePacks()
    {
        foreach (var pack in DailyPackControl.GetADLst().Select(GetPackRow))
            Loot.TakeRewardsOf(() => DailyPackControl.BuyOrClaimPack(pack));
        // The daily video packs come up a second time here, now to report their video, together
        // with the weekly ones.
        foreach (var pack in DailyPackControl.GetADLst().Concat(DailyPackControl.GetADWeekLst()).Select(GetPackRow))
            Loot.TakeRewardsOf(() => DailyPackControl.OnPackVideoWatched(pack));

        Loot.TakeRewardsOf(DailyPackControl.ObtainFreeReward);
        foreach (var step in DailyPackControl.videoStepIds.Select(static id => PackStepRwdDictionary.GetParam(id)!))
            Loot.TakeRewardsOf(() => DailyPackControl.ClaimStepReward(step));

        static DailyPack GetPackRow(int id) => DailyPackDictionary.GetParam(id)!;
    }
}
