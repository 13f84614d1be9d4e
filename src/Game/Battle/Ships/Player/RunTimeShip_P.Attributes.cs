namespace Proj_pavik;

public sealed partial class RunTimeShip_P
{
    private void InitAttribute(PropertiesDic properties)
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        var mission = GetMission();
        properties = AddWingman(properties);
        ColliderInter = (float)constants.PlayerColliderInterval;
        DefensePer = NewPercentage(0, properties.DefensePer);
        ATKSpeedPlus = NewPercentage(100, properties.ATKSpeedPlus);
        CritPlus = NewPercentage(constants.BaseCirtDamage, properties.CritPlus);
        AtkAddPlus = NewPercentage(100, properties.AtkAddPlus);
        EnemyEnerjyPlus = NewPercentage(0, properties.EnemyEnerjyPlus);
        BossEnerjyPlus = NewPercentage(0, properties.BossEnerjyPlus);
        WingmanAttackPlus = NewPercentage(100, properties.WingmanAttackPlus);

        var health = StageConstData.Rules.SharedHealth is { } shared
            ? (long)(properties.TotalHPPer * shared(constants))
            : Limit(properties.HP, mission);
        health = Math.Max(1, health);
        HP = new CharacterConsumAttribute(health, health);
        HP.SetEvent(OnHPChange, null, OnHPZero);
        ATKSpeedPlus.SetEvent(OnATKSpeedChange);
        ATK = new CharacterAttributeBase_Long(Limit(properties.Attack, mission));
        FixATK = new CharacterAttributeBase(properties.AtkAdd);
        FixDef = new CharacterAttributeBase(properties.Defense);
        DodgePer = new CharacterAttributeBase(Reduce(properties.DodgePer, mission?.PlayerDodgeReduce));
        CritPer = new CharacterAttributeBase(Reduce(properties.CritPer, mission?.PlayerCritReduce));
    }

    private static CharacterPercentageAttribute NewPercentage(int percent, int gainedTenths)
    {
        var made = new CharacterPercentageAttribute(percent, Percent);
        made.AddTenths(gainedTenths);
        return made;
    }

    // Other code uses the same dictionary of properties outside battles. What the wingman adds only counts in this battle, so it is added to a copy.
    private static PropertiesDic AddWingman(PropertiesDic properties)
    {
        if (WingmanStarProDictionary.GetParam(StageSingleControl.Instance.Stage_WingmanControl.wingmanStarProID) is not { } wingman)
            return properties;
        var sum = new PropertiesDic();
        sum.Plus(properties);
        sum.Add(ShipRankControl.I.GetBattlePlayerRankProp(STRItemType.WingMan, wingman.WingmanID));
        return sum;
    }

    private static long Limit(int value, Mission? mission) => (long)((long)(GetLimitRate(mission) * 0.0001f * value) / StageConstData.MissionLimit);

    /// <param name="reduction">How much of the chance is taken away, out of 10000.</param>
    private static int Reduce(int chance, int? reduction) => (int)((10_000L - (reduction ?? 0)) * chance / 10_000);
}
