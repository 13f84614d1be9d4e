using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Buys all upgrades that the player can pay for, and takes upgrades that cost only a video.</summary>
internal static class Upgrades
{
    private const int ExperienceMinutesPerVideo = 120;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static EquipmentControl EquipmentControl => EquipmentControl.I;

    public static void Buy()
    {
        foreach (var log in MilitaryControl.FeatItemIds)
            MilitaryControl.I.AddExp(MilitaryControl.I.TryUseFeats(log, UserItemControl.I.GetItemNum(log)));
        CareerSimulator.BuyAffordableUpgrades();
        for (var slot = 0; slot < ShipSlotControl.SlotCount; slot++)
            while (EquipmentControl.IsEquipCanUpLevel(slot) && FeedPiece(EquipmentControl.CurrentEquipment[slot]!)) { }
        EquipmentControl.CheckEquipSuit();
    }

    /// <summary>Watches videos for military experience and for upgrades, of which the highest levels come first because they cost most.</summary>
    public static void UpgradeForVideos()
    {
        for (var films = PlayDataControl.I.GetData(StrConst.MilitaryRankGetExpCount); films > 0; films--)
            MilitaryControl.I.AddExp(ExperienceMinutesPerVideo * MilitaryControl.ExperiencePerMinute);
        PlayDataControl.I.SetData(StrConst.MilitaryRankGetExpCount, 0);
        if (DailyDataControl.GetData(StrConst.ShipLevelUpADCount) > 0
            && PlayerShipControl.I.GetAllShip().Values.Where(static ship => !ship.IsLevelMax()).MaxBy(static ship => ship.Level) is { } best)
            PlayerShipControl.I.UpLevelShipByAD(best.ShipID);
        if (DailyDataControl.GetData(StrConst.EquipLevelUpADCount) > 0)
        {
            var slots = Enumerable.Range(0, ShipSlotControl.SlotCount).Where(CanUpgradeForVideo);
            foreach (var slot in slots.OrderByDescending(ShipSlotControl.I.GetSlotLevels).Take(1))
                ShipSlotControl.I.UpLevelByAD(slot);
        }

        foreach (var wingman in WingmanDictionary.GetParamList())
            if (DailyDataControl.GetData(StrConst.WingmanLevelUpADCount) > 0)
                WingmanControl.I.UpLevelShipByAD(wingman.id);
    }

    // A slot at a break needs seals for its next level, so no video can raise it.
    private static bool CanUpgradeForVideo(int slot) => EquipmentControl.IsEquipSlotUnLock(slot) && !ShipSlotControl.I.IsAtBreakthrough(slot);

    private static bool FeedPiece(EquipmentRunTimeData piece)
    {
        var materials = new EquipmentUpgradeMaterials(piece);
        materials.SelectForNextLevel();
        return EquipmentControl.Feed(materials);
    }
}
