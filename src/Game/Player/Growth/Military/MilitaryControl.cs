namespace Proj_pavik;

/// <summary>The player's military rank, and the promotions to the next.</summary>
public sealed partial class MilitaryControl : PropertiesControlBase<MilitaryControl>
{
    private const int MaxLevel = 999;
    private const string LevelKey = "MiLevel";

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static UserItemControl UserItemControl => UserItemControl.I;

    private static bool IsUnlocked => HomeControl.CheckJumpUI(UIEnum.MilitaryRankUI, showMessage: false);

    public override void DefaultListener() => RegListener(MyGlobalEventType.CD_MilitaryAddExpTime, _ => OnAddExpTime());

    public override void InitAfterLogin()
    {
        if (GetCurrentMilitary() is { } row && row.id != GetLevel())
            Log.Error($"The save has the invalid military rank {GetLevel()}, so the game uses the last one, {row.id}.");
        if (!CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_MilitaryAddExpTime))
            CountdownControl.I.RegisterCDData(
                MyGlobalEventType.CD_MilitaryAddExpTime,
                NowSeconds + ExperienceGainIntervalSeconds,
                MyGlobalEventType.CD_MilitaryAddExpTime,
                [],
                ExperienceGainIntervalSeconds);
        AddOfflineExp();
        if (PlayDataControl.GetData(nameof(PlayEvent.A_MilitaryRank)) == 0)
            PlayDataControl.SetData(nameof(PlayEvent.A_MilitaryRank), GetCurrentMilitaryId());
    }

    /// <summary>The number of the player's military rank, from 1 on.</summary>
    public int GetLevel()
    {
        if (PlayDataControl.GetData(LevelKey) < 1)
            PlayDataControl.SetData(LevelKey, 1);
        return Math.Min(PlayDataControl.GetData(LevelKey), MaxLevel);
    }

    /// <summary>The row of the player's rank; the last row if the saved rank is higher; null if the table is empty.</summary>
    public military? GetCurrentMilitary()
        => militaryDictionary.Contain(GetLevel()) ? militaryDictionary.GetParam(GetLevel()) : militaryDictionary.GetParamList().LastOrDefault();

    public int GetCurrentMilitaryId() => GetCurrentMilitary()?.id ?? 0;

    public bool HasNextLevel() => militaryDictionary.Contain(PlayDataControl.GetData(LevelKey) + 1);

    /// <summary>Whether the player can pay for the next rank; unused feats count as experience.</summary>
    public bool CanUpgrade()
        => GetCurrentMilitary() is { } rank && HasNextLevel() && GetExpWithFeats() >= rank.Exp && UserItemControl.IsItemEnough(rank.UpStarItem);

    /// <summary>Pays for the next rank and gives it to the player. Unused feats don't count as experience here.</summary>
    public bool TryUpgrade()
    {
        if (GetCurrentMilitary() is not { } rank || !HasNextLevel())
            return false;
        // Some ranks also cost items. They are taken only if the player has enough experience, too.
        if (rank.UpStarItem.Length > 0 && (GetCurExp() < rank.Exp || !UserItemControl.TryUseItem(ItemWayInfo.Default, rank.UpStarItem, showLack: true)))
            return false;
        if (!UserItemControl.TryUseItem(ItemWayInfo.Default, ExperienceItemId, rank.Exp, showLack: true))
            return false;
        RaiseLevel();
        GameStatistics.ReportDevelopEvents(ReportDevelopEvent.DevelopLvUp, DevelopTarget.Title, DevelopObject.MilitaryRank,
            rank.id, PlayDataControl.GetData(LevelKey), 0);
        return true;
    }

    /// <summary>Gives the next rank, if there is one.</summary>
    public void RaiseLevel()
    {
        if (!HasNextLevel())
            return;
        PlayDataControl.AddData(LevelKey, 1);
        // The new rank may unlock another place for treasure boxes.
        TreasureBoxControl.I.CheckMilitaryRank();
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_MilitaryRank, 1);
        PlayerPropertiesManager.Instance.ShowPowerChangeIfAny();
        RedDotCtr.I.NotifyAll(RedDotType.MilitaryUp);
    }

    public override void AddAttributesTo(PropertiesDic properties)
    {
        if (!IsUnlocked || GetCurrentMilitary() is not { } rank)
            return;
        properties.Add(EquipmentEnum.Atk, rank.AddATK);
        properties.Add(EquipmentEnum.HP, rank.AddHP);
        properties.Add(EquipmentEnum.WingmanAttackPlus, rank.WingmanATK);
        properties.Add(EquipmentEnum.AtkPer, rank.AddAtkPer);
        properties.Add(EquipmentEnum.HPPer, rank.AddHPPer);
    }
}
