/*
 * Turns the player's lasting properties into the attributes with which the ship fights. The
 * constructor of RunTimeShip_P calls InitAttribute first, before buffs and shields exist. The
 * wingman's share is added before anything is read; then health and attack are scaled to the
 * mission, and its reductions are taken off the chances to dodge and to hit critically.
 */
namespace Proj_pavik;

public sealed partial class RunTimeShip_P
{
    private void InitAttribute(PropertiesDic properties)
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        var mission = GetCurrentMission();
        properties = AddWingman(properties);
        ColliderInter = (float)constants.PlayerColliderInterval;
        // Factors such as ATKSpeedPlus start at 100 percent, so that no gain changes nothing;
        // additions such as EnemyEnerjyPlus start at 0.
        DefensePer = CreatePercentageAttribute(0, properties.DefensePer);
        ATKSpeedPlus = CreatePercentageAttribute(100, properties.ATKSpeedPlus);
        CritPlus = CreatePercentageAttribute(constants.BaseCirtDamage, properties.CritPlus);
        AtkAddPlus = CreatePercentageAttribute(100, properties.AtkAddPlus);
        EnemyEnerjyPlus = CreatePercentageAttribute(0, properties.EnemyEnerjyPlus);
        BossEnerjyPlus = CreatePercentageAttribute(0, properties.BossEnerjyPlus);
        WingmanAttackPlus = CreatePercentageAttribute(100, properties.WingmanAttackPlus);

        // A shared rule replaces the properties' own HP, and the strength of the mission then has
        // no say in the health.
        var health = StageConstData.Rules.GetFixedHealth is { } shared
            ? (long)(properties.TotalHPPer * shared(constants))
            : ScaleToMission(properties.HP, mission);
        // Scaling cuts off fractions and can give 0, but a ship must not begin without health.
        health = Math.Max(1, health);
        HP = new CharacterConsumAttribute(health, health);
        HP.SetEvent(OnHPChange, null, OnHPZero);
        ATKSpeedPlus.SetEvent(OnATKSpeedChange);
        ATK = new CharacterAttributeBase_Long(ScaleToMission(properties.Attack, mission));
        FixATK = new CharacterAttributeBase(properties.AtkAdd);
        FixDef = new CharacterAttributeBase(properties.Defense);
        // A chance of 2000 with a reduction of 2500 becomes 7500 * 2000 / 10000 = 1500. Without a
        // mission, nothing is taken away.
        DodgePer = new CharacterAttributeBase(ReduceChance(properties.DodgePer, mission?.PlayerDodgeReduce));
        CritPer = new CharacterAttributeBase(ReduceChance(properties.CritPer, mission?.PlayerCritReduce));
    }

    /// <summary>
    /// The units differ: percent is in whole percent, but a gainedTenths of 50 stands for 5
    /// percent.
    /// </summary>
    private static CharacterPercentageAttribute CreatePercentageAttribute(int percent, int gainedTenths)
    {
        var made = new CharacterPercentageAttribute(percent, OnePercent);
        made.AddTenthsOfPercent(gainedTenths);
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

    /// <summary>
    /// A rate of 10000 stands for 1: at 15000, a value of 200 becomes about 300 before the division
    /// by MissionLimit. Fractions are dropped before that division and again after it.
    /// </summary>
    private static long ScaleToMission(int value, Mission? mission)
        => (long)((long)(GetMissionStrengthRate(mission) * 0.0001f * value) / StageConstData.MissionLimit);

    /// <param name="reduction">How much of the chance is taken away, out of 10000.</param>
    private static int ReduceChance(int chance, int? reduction) => (int)((10_000L - (reduction ?? 0)) * chance / 10_000);
}
