/*
 * Presents one ship row as a `HangarUnit`. Fixed facts come from the row, while star, level and
 * ownership are looked up through `PlayerShipControl` on each access, so values read after an
 * upgrade are current without a refresh. The star then selects the `PlayerShip` row that supplies
 * base attributes and the star price. Upgrades and unlocks are passed on to `PlayerShipControl`.
 */
namespace Proj_pavik;

/// <summary>A ship as the hangar shows it, where the player can look at it and improve it.</summary>
public sealed class HangarShip(ShipShowData row) : HangarUnit
{
    /// <summary>
    /// Star rows are numbered ship id + star * 100, so ship 7 at star 3 uses row 307.
    /// </summary>
    private const int RowIdsPerStar = 100;
    private const int ItemsBuyType = 1;
    private const int ActivityBuyType = 3;

    public override STRItemType Kind => STRItemType.PlayerShip;

    public override int Id => row.id;

    public override object TableRow => StarRow!;

    public override object AppearanceRow => row;

    public override string NameKey => row.name;

    public override int Rarity => row.Rare;

    public override int FrameRarity => row.RareColor;

    public override string SpriteName => PlayerShipControl.GetShipSprite(row);

    /// <summary>
    /// Checks the row for star 1 only, which is the one `StarRow` picks for a ship that isn't
    /// owned.
    /// </summary>
    public override bool HasAllTableRows => PlayerShipDictionary.GetParam(row.id + RowIdsPerStar) is not null;

    public override bool IsOwned => OwnedShip is not null;

    /// <summary>
    /// Star 1 stands in for a ship that isn't owned, so that `StarRow` still finds a row to
    /// preview.
    /// </summary>
    public override int Star => OwnedShip?.Star ?? 1;

    public override bool IsStarMax => OwnedShip?.IsStarMax() ?? false;

    public override int Level => OwnedShip?.Level ?? 0;

    public override int LevelCap => PlayDataManager.GetShipMaxLevel();

    public override int NextLevelCap => PlayDataManager.GetShipMaxLevelNext();

    /// <summary>
    /// At the level cap, a ship counts as finished only if no mission is left that opens a chapter;
    /// otherwise `LevelRequirementText` names that mission.
    /// </summary>
    public override bool IsMaxLevel => OwnedShip is { } ship && (ship.GetNextLevelInfo() is null || (ship.IsLevelMax() && NextChapterUnlockMissionId < 1));

    public override string LevelRequirementText
        => OwnedShip?.IsLevelMax() == true ? LangText.GetFormat("xuyaotongguan", PlayDataManager.FormatMissionNumber(NextChapterUnlockMissionId)) : "";

    public override int Power => PlayerShipControl.GetTargetShipRank(row.id);

    public override EquipmentProperties[] UnlockableEffects => row.LevelEffects;

    public override int[] EffectUnlockLevels => row.Unlock;

    public override int RemainingVideoLevelUps => DailyDataControl.I.GetData(StrConst.ShipLevelUpADCount);

    public override int[] UnlockPrice => row.unlockItem;

    public override int[] NextLevelPrice => OwnedShip?.GetUpLevelInfo()?.consume ?? [];

    public override int[] NextStarPrice => StarRow?.UpStarConsume ?? [];

    public override int[] PurchasePrice => row.buyType == ItemsBuyType ? row.purchaseInfo : [];

    public override ItemWay PurchaseReason => ItemWay.消耗_战机直接购买;

    /// <summary>
    /// The length check matters because `OpenActivity` reads the first entry of `purchaseInfo`.
    /// </summary>
    public override bool IsAvailableInActivity => row is { buyType: ActivityBuyType, purchaseInfo.Length: > 0 };

    private static PlayerShipControl PlayerShipControl => PlayerShipControl.I;

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    // The mission that opens the next chapter, in which ships can reach higher levels.
    private static int NextChapterUnlockMissionId => PlayDataManager.GetNextPlanetFirstMission();

    private UserShipData? OwnedShip => PlayerShipControl.GetShipData(row.id);

    private PlayerShip? StarRow => PlayerShipDictionary.GetParam(row.id + Star * RowIdsPerStar);

    public override List<(EquipmentEnum Kind, int Value, int Gain)> GetAttributes()
    {
        if (StarRow is not { } star)
            return [];
        var ship = OwnedShip ?? new UserShipData(row.id, star: 1, FirstLevel);
        var level = ship.GetUpLevelInfo();
        // Without a next row, as at the cap or for a ship that isn't owned, both gains below
        // become 0. With `addHP` 120 now and 150 next, the gain is 30.
        var next = IsOwned && ship.Level != LevelCap ? ship.GetNextLevelInfo() : null;
        List<(EquipmentEnum Kind, int Value, int Gain)> attributes =
        [
            (EquipmentEnum.HP, star.HP + (level?.addHP ?? 0) + GetRankBonus(EquipmentEnum.HP), (next?.addHP - level?.addHP) ?? 0),
            (EquipmentEnum.Atk, star.Attack + (level?.addAttack ?? 0) + GetRankBonus(EquipmentEnum.Atk), (next?.addAttack - level?.addAttack) ?? 0),
        ];
        if (star.DefensePer != 0)
            attributes.Add((EquipmentEnum.DefensePer, star.DefensePer, 0));
        if (star.DodgePer != 0)
            attributes.Add((EquipmentEnum.DodgePer, star.DodgePer, 0));
        return attributes;
    }

    public override bool TryUpLevel() => PlayerShipControl.UpLevelShip(row.id, 1) > 0;

    public override bool UpLevelByVideo()
    {
        // The level is compared before and after, so the result is true only if it has risen by
        // the time the call returns.
        var before = Level;
        PlayerShipControl.UpLevelShipByAD(row.id);
        return Level > before;
    }

    public override bool TryUnlock() => PlayerShipControl.TryUnlockShip(row.id);

    /// <summary>
    /// Takes no payment itself, so the caller must have charged `PurchasePrice` before.
    /// </summary>
    public override void GivePurchased()
    {
        PlayerShipControl.UnlockShip(row.id, star: 1, FirstLevel);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.ShipPurchase, $"{row.id}", "", "", "", "");
    }

    public override void OpenActivity() => ActivitySystem.I.ActiveJump((ActType)row.purchaseInfo[0], [row.id]);

    public override void StartTrial()
        => HomeControl.I.EnterBattle(row.MissionID, [row.Trial], [0], [], BattleMode.TrialMode, UIEnum.ShipCustomUI, null, null);

    // A ship that the player doesn't own has no ranks yet, so they add nothing.
    private int GetRankBonus(EquipmentEnum attribute) => IsOwned ? ShipRankControl.I.GetPropValue(Kind, row.id, attribute) : 0;
}
