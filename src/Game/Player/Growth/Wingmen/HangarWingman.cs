/*
 * Presents one row of the wingman table through the members of HangarUnit. Star, level and
 * ownership are not stored here but asked from WingmanControl on each access, so the values follow
 * the player's progress. Level-ups, unlocking and purchases are passed on to WingmanControl, while
 * GetAttributes joins the level row, the star row and the bonus from ShipRankControl into the
 * displayed list.
 */
namespace Proj_pavik;

/// <summary>A wingman as the hangar shows it, where the player can look at it and improve it.</summary>
public sealed class HangarWingman(Wingman row) : HangarUnit
{
    private const int ItemsBuyType = 1;
    private const int MaxDisplayedAttributes = 4;
    private const int RowIdsPerWingman = 10000;

    /// <summary>The ship that the player flies in a trial flight with a wingman.</summary>
    private const int TrialShipId = 50302;

    public override STRItemType Kind => STRItemType.WingMan;

    public override int Id => row.id;

    public override object TableRow => row;

    public override object AppearanceRow => row;

    public override string NameKey => row.Name;

    public override int Rarity => row.Rare;

    public override int FrameRarity => row.RareColor;

    public override string SpriteName => WingmanControl.GetWingmanSprite(row);

    /// <summary>
    /// Checks just the first row in both tables; for wingman 12, that is id 120001.
    /// </summary>
    public override bool HasAllTableRows
        => WingmanPropertiesDictionary.GetParam(FirstRowId) is not null && WingmanStarProDictionary.GetParam(FirstRowId) is not null;

    public override bool IsOwned => WingmanControl.CheckOwnWingman(row.id);

    public override int Star => WingmanControl.GetWingmanStar(row.id);

    public override bool IsStarMax => WingmanControl.isFullStar(row.id);

    /// <summary>
    /// A lower value from WingmanControl counts as the first level, so LevelRow never asks for a
    /// level below it.
    /// </summary>
    public override int Level => Math.Max(WingmanControl.GetWingmanLevel(row.id), FirstLevel);

    public override int LevelCap => WingmanControl.LevelMax(row.id);

    // If there is no row for the next star, the level cap of the present star is used.
    public override int NextLevelCap => WingmanControl.GetWingmanStarProNext(row.id)?.LevelMax ?? LevelCap;

    /// <summary>
    /// A full level alone isn't enough, because a further star can still raise the level cap.
    /// </summary>
    public override bool IsMaxLevel => IsStarMax && WingmanControl.isFull(row.id);

    public override string LevelRequirementText => IsOwned && WingmanControl.isFull(row.id) ? LangText.GetFormat("tishengdengjishangxian", Star + 1) : "";

    public override int Power => WingmanControl.GetTargetWmRank(row.id);

    public override EquipmentProperties[] UnlockableEffects => row.LevelEffects;

    public override int[] EffectUnlockLevels => row.Unlock;

    public override int RemainingVideoLevelUps => DailyDataControl.I.GetData(StrConst.WingmanLevelUpADCount);

    public override int[] UnlockPrice => row.unlockItem;

    /// <summary>
    /// The price of the next level stands in the row of the present level. The price of the next
    /// star is found in the same way.
    /// </summary>
    public override int[] NextLevelPrice => LevelRow?.Consume ?? [];

    public override int[] NextStarPrice => IsStarMax ? [] : StarRow?.Consume ?? [];

    /// <summary>
    /// For other values of buyType the price is empty, whatever purchaseInfo holds.
    /// </summary>
    public override int[] PurchasePrice => row.buyType == ItemsBuyType ? row.purchaseInfo : [];

    public override ItemWay PurchaseReason => ItemWay.消耗_僚机直接购买;

    private static WingmanControl WingmanControl => WingmanControl.I;

    // The id of the wingman's first row. It is the same in the table of levels and in the table of stars.
    private int FirstRowId => row.id * RowIdsPerWingman + 1;

    private WingmanProperties? LevelRow => WingmanControl.GetWingmanProperties(row.id, Level);

    private WingmanStarPro? StarRow => WingmanControl.GetWingmanStarPro(row.id);

    /// <summary>
    /// Returns an empty list if the level row or the star row is missing. Example: 100 HP from the
    /// level, 20 from the star and 5 from the rank show 125. If the next level has 130 HP, the gain
    /// is 30, as star and rank stay out of it.
    /// </summary>
    public override List<(EquipmentEnum Kind, int Value, int Gain)> GetAttributes()
    {
        if (LevelRow is not { } level || StarRow is not { } star)
            return [];
        // If this is null, the subtractions below yield null too, and the gains become 0.
        var next = IsOwned && !IsMaxLevel ? WingmanControl.GetWingmanProperties(row.id, Level + 1) : null;
        List<(EquipmentEnum Kind, int Value, int Gain)> attributes =
        [
            (EquipmentEnum.HP, level.HP + star.AddHP + GetRankBonus(EquipmentEnum.HP), next?.HP - level.HP ?? 0),
            (EquipmentEnum.Atk, level.ATK + star.AddATK + GetRankBonus(EquipmentEnum.Atk), next?.ATK - level.ATK ?? 0),
            (EquipmentEnum.HPPer, star.HPPer, 0),
            (EquipmentEnum.AtkPer, star.AtkPer, 0),
            (EquipmentEnum.DodgePer, star.DodgePer, 0),
            (EquipmentEnum.DefensePer, star.DefensePer, 0),
            (EquipmentEnum.CritPlus, star.CritPlus, 0),
            (EquipmentEnum.WingmanAttackPlus, star.WingmanAttackPlus, 0),
            (EquipmentEnum.AtkAddPlus, star.AtkAddPlus, 0),
            (EquipmentEnum.GoldAddPlus, star.GoldAddPlus, 0),
        ];
        // Zeros must go before the list is cut, or they would take up some of the four places.
        // After that the order above decides: of five remaining attributes, the last one is
        // dropped.
        attributes.RemoveAll(static one => one.Value == 0);
        return attributes[..Math.Min(attributes.Count, MaxDisplayedAttributes)];
    }

    public override bool TryUpLevel() => WingmanControl.UpLevel(row.id, 1) > 0;

    public override bool UpLevelByVideo()
    {
        // Level is read anew each time, so comparing it before and after shows whether the call
        // raised it.
        var before = Level;
        WingmanControl.UpLevelShipByAD(row.id);
        return Level > before;
    }

    public override bool TryUnlock() => WingmanControl.TryUnlockWingman(row.id);

    /// <summary>
    /// Takes no price and doesn't check ownership, so the caller has to settle the payment first.
    /// </summary>
    public override void GivePurchased()
    {
        WingmanControl.AddWingman(row.id, PurchaseReason);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.WingmanPurchase, $"{row.id}", "", "", "", "");
    }

    // The argument [1] makes the home screen show the wingman that the player looked at last.
    public override void StartTrial()
        => HomeControl.I.EnterBattle(row.MissionID, [TrialShipId], [row.Trial], [], BattleMode.TrialMode, UIEnum.WingmanCustomUI, null, [1]);

    /// <summary>
    /// Counts the slots of the ranks already passed and the paid slots of the present rank; 0 if
    /// none of them has the attribute.
    /// </summary>
    private int GetRankBonus(EquipmentEnum attribute) => IsOwned ? ShipRankControl.I.GetPropValue(Kind, row.id, attribute) : 0;
}
