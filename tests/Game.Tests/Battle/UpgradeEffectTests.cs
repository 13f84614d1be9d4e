using System.Collections;
using System.Globalization;
using CommonMobaBattleSystem;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests that everything that players choose, buy or upgrade makes a difference in a fight.</summary>
public sealed class UpgradeEffectTests : IDisposable
{
    // Actions that are not measured: BA_CreateEffect only shows something, and BA_RemoveBuff only ends a buff that the same row has added.
    private static readonly string[] UnmeasuredActions = [ActionKey.BA_CreateEffect, ActionKey.BA_RemoveBuff];

    // The id of copied rows. A ship can't have two rows with the same id, and the original row may already be on the ship.
    private const int CopiedRowId = 999101;

    private readonly Skirmish skirmish = new();

    public void Dispose() => skirmish.Dispose();

    [Fact]
    public void EverySkillAndCardDoesSomething()
    {
        skirmish.WarmUp();
        var plain = skirmish.Fight();
        Assert.Equal(plain, skirmish.Fight());
        var rows = EquipmentBuffDictionary.GetParamList()
            .SelectMany(static skill => skill.buffEffects)
            .Concat(BattleBuffDictionary.GetParamList().Select(static card => card.BuffID)).Distinct();
        var dead = from row in rows
                   from copy in SplitByAction(row)
                   where skirmish.Fight((ship, enemy) => ApplyEffect(copy, ship, enemy)) == plain
                   select $"{row} {copy.AddActions.Concat(copy.BaseActions).First().name}";
        Assert.Empty(dead.ToList());
        Assert.Equal(plain, skirmish.Fight());
        Assert.Empty(skirmish.Errors);
    }

    [Fact]
    public void EveryStarRankAndSuitBonusChangesTheFight()
    {
        var dead = new List<GrowthEffect>();
        foreach (var effect in GrowthEffect.SmallestOfEachKind)
        {
            effect.Grant(skirmish);
            skirmish.WarmUp();
            var with = skirmish.Fight();
            Assert.Equal(with, skirmish.Fight());
            effect.SetEnabled(false);
            if (skirmish.Fight() == with)
                dead.Add(effect);
            effect.SetEnabled(true);
        }

        Assert.Empty(dead);
        Assert.Empty(skirmish.Errors);
    }

    [Fact]
    public void ASalvoContinuesWhenTheShipsWeaponsChange()
    {
        int[] ships = [.. PlayerShipDictionary.GetParamList().Where(static row => row.Star == 1).Select(static row => row.id)];
        skirmish.WarmUp();
        var whole = MeasureSalvoDamage(static _ => { });
        Assert.All<Action<RunTimeShip_P>>(
            [
                static ship => ship.UpgradeShip(), static ship => ship.AddInfinitePower(1),
                _ => SwitchShips(ships[^1]), _ => SwitchShips(ships[^1], skirmish.ShipId), _ => SwitchShips(ships)
            ],
            change => Assert.True(MeasureSalvoDamage(change) > 0.8 * whole));

        static void SwitchShips(params int[] ships) => Array.ForEach(ships, StageDataManager.Instance.Player_SwitchShip);
    }

    [Fact]
    public void PilotsAreAvailableExactlyInTheModesWhereTheirSkillHelps()
    {
        var wrong = (from battles in MissionDictionary.GetParamList().GroupBy(BattleStarter.GetMode)
                     from pilot in PilotShowConfigDictionary.GetParamList()
                     where pilot.StageType.Contains((int)battles.Key) != IsSkillUseful(pilot, BattleModes.GetRules(battles.Key), battles.Any(HasBoss))
                     select $"{pilot.PilotIcon} in {battles.Key}").ToList();
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    [Fact]
    public void EverySupportItemBringsMoreOfItsPickup()
        => Assert.Empty(SupportItemDictionary.GetParamList()
            .Where(static item => CountDroppedPickups(item, isTaken: true) <= 1.25 * CountDroppedPickups(item, isTaken: false))
            .Select(static item => item.id));

    /// <summary>Returns how many pickups a hundred waves leave behind of the kind that the item makes more frequent.</summary>
    private static int CountDroppedPickups(SupportItem item, bool isTaken)
    {
        const int Kills = 20;
        var pickup = STRItemDictionary.GetParam(item.id)!.ItemEffectArray[0].GetInt(0);
        var drops = item.itemType == 0 ? StageDictionary.GetParam(1001)!.dropinfos[0] : ConfigMgr.Instance.constSettingConfig.SurPvpBattleItemDrop;
        StageConstData.UsedItems = isTaken ? [item.id] : [];
        Randomness.Shared = new SeededRandom(1);
        var before = CountPickups();
        for (var wave = 0; wave < 100; wave++)
        {
            ItemDropManager.Instance.InitBattleDrop(drops);
            for (var kill = 0; kill < Kills; kill++)
                ItemDropManager.Instance.CalEnemyDie(Vector3.Zero);
        }

        return CountPickups() - before;

        int CountPickups() => ItemDropManager.Instance.SceneObject.GetComponentsInChildren<AutoMove>().Count(fallen => fallen.itemID == pickup);
    }

    /// <summary>Returns the damage of a salvo when the ship changes shortly after the salvo has begun.</summary>
    private long MeasureSalvoDamage(Action<RunTimeShip_P> change)
    {
        var result = skirmish.Fight((ship, _) =>
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.Skill_Big);
            StageSingleControl.Instance.StartRoutine(ChangeShipSoon(ship));
        });
        return long.Parse(result.Split(' ')[2], CultureInfo.InvariantCulture);

        IEnumerator ChangeShipSoon(RunTimeShip_P ship)
        {
            yield return Wait.Seconds(0.1f);
            change(ship);
        }
    }

    // A skill for more damage is useless where the player can't shoot, and one for protection where the enemies can't.
    private static bool IsSkillUseful(PilotShowConfig pilot, BattleModeRules rules, bool hasBosses) => FindSkillAction(pilot) switch
    {
        ActionKey.CA_BossEnerjyPlus => rules.PlayerCanShoot && hasBosses,
        ActionKey.CA_AtkAddPlus or ActionKey.CA_CritBase or ActionKey.CA_WingmanAttackPlus => rules.PlayerCanShoot,
        _ => rules.EnemyCanShoot,
    };

    private static string FindSkillAction(PilotShowConfig pilot)
    {
        var skill = EquipmentBuffDictionary.GetParam(new UserPilotData(pilot.id, 1, 1).GetPilotStarConfig()!.Effect)!;
        var effect = HighActionDictionary.GetParam(skill.buffEffects[0])!;
        return effect.AddActions.Concat(effect.BaseActions).First().name;
    }

    private static bool HasBoss(Mission battle) => StageDictionary.GetParam(battle.id)?.Vibe.Contains(1) == true;

    /// <summary>Returns copies of the row, each with only one of its actions.</summary>
    private static IEnumerable<HighAction> SplitByAction(int row)
    {
        var whole = HighActionDictionary.GetParam(row)!;
        foreach (var (actions, isAdded) in new[] { (whole.AddActions, true), (whole.BaseActions, false) })
            foreach (var action in actions.Where(static action => !UnmeasuredActions.Contains(action.name)))
            {
                var copy = HighActionDictionary.GetNewParam(row)!;
                copy.id = CopiedRowId;
                copy.AddActions = isAdded ? [action] : [];
                copy.BaseActions = isAdded ? [] : [action];
                copy.Determine = null;
                yield return copy;
            }
    }

    /// <summary>Gives the row to the ship, and triggers the event or the time that the row waits for.</summary>
    private static void ApplyEffect(HighAction row, RunTimeShip_P ship, RunTimeShipData enemy)
    {
        if (row.buffDurationType == BuffDurationType.NotBuff)
        {
            BattleActionInterpreter.InterpreterHighAction(ship, row);
            return;
        }

        ship.AddBuff(row);
        if (row.buffDurationType != BuffDurationType.FixTime)
            ship.TriggerListener(row.TriggerTime, row.Target == 0 ? ship : enemy);
        else if (row.BaseActions.Length > 0)
            ship.UpdateFixTimeBuff(row.TriggerDelay + 0.1f);
    }
}
