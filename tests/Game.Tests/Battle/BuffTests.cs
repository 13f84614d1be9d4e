/*
 * Checks how effect rows change a ship. Each test writes rows as JSON into the effect table,
 * applies them by id through the action interpreter, and then moves time or raises events by hand.
 * AdvanceTime drives the timed buffs, while TriggerListener and changes of health drive the buffs
 * that wait for events. The game run collects logged errors, which two of the tests count.
 */
using CommonMobaBattleSystem;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BuffTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so the run and the ship never carry
    /// buffs or errors over.
    /// </summary>
    private readonly GameRun game = new();
    private readonly TestShip ship = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ATimedBuffActsRepeatedlyAndEndsWithItsRemoveActions()
    {
        AddEffectRows("""
            {"id":1,"buffDurationType":2,"Duration":1,"TriggerDelay":0.25,
             "AddActions":[{"name":"CA_ATK","values":["10"]}],
             "BaseActions":[{"name":"BA_AddHP","values":["-5"]}],
             "RemoveActions":[{"name":"CA_ATK","values":["-10"]}]}
            """);
        ApplyEffect(1);
        Assert.Equal(110, ship.GetAttackValue());
        AdvanceTime(0.5f);
        ApplyEffect(1);
        // Applying the row again sets the remaining time back to 1 but doesn't repeat the add
        // actions, or the attack would be 120.
        Assert.Equal(1, ship.FixTimeBuffDic[1].LeftTime);
        Assert.Equal(110, ship.GetAttackValue());
        // 1.25 seconds outlast the renewed second, so the remove action takes the 10 attack away.
        // The 20 lost health are four actions of 5 over both stretches of time.
        AdvanceTime(1.25f);
        Assert.False(ship.HasBuff(1));
        Assert.Equal((100, 80), (ship.GetAttackValue(), ship.GetHP()));
    }

    [Fact]
    public void ABuffTriggeredByEventsEndsAfterItsNumberOfUses()
    {
        AddEffectRows(
            """{"id":1,"buffDurationType":4,"Duration":2,"TriggerTime":6,"ConsumeTime":6,"BaseActions":[{"name":"BA_AddHP","values":["-5"]}]}""",
            """{"id":2,"buffDurationType":8,"Duration":2,"TriggerTime":3,"Target":1,"BaseActions":[{"name":"BA_AddHP","values":["-5"]}]}""");
        ApplyEffect(1);
        ApplyEffect(1);
        ApplyEffect(2);
        ApplyEffect(2);
        // A second application adds uses to type 4, 2 + 2 = 4, but leaves type 8 at 2.
        Assert.Equal((4, 2), (ship.TriggerBuffDic[1].Duration, ship.TriggerBuffDic[2].Duration));
        // Four uses cost 4 * 5 = 20 health, and the fifth event must find the buff gone.
        for (var i = 0; i < 5; i++)
            ship.TriggerListener(EventEnum.Hurt, ship);
        Assert.Equal(80, ship.GetHP());
        Assert.False(ship.HasBuff(1));

        // Buff 2 acts on the ship that was struck.
        var other = new TestShip();
        ship.TriggerListener(EventEnum.Attack, other);
        Assert.Equal((80, 95), (ship.GetHP(), other.GetHP()));
    }

    [Fact]
    public void AnActionThatTriggersItselfStopsWithOneError()
    {
        // Rows 1 and 2 lead back to themselves twice, so unchecked calls would double at each
        // level, to 1024 after ten.
        AddEffectRows(
            """
            {"id":1,"buffDurationType":4,"Duration":9,"TriggerTime":22,
             "BaseActions":[{"name":"BA_AddHP","values":["0"]},{"name":"BA_AddHP","values":["0"]}]}
            """,
            """{"id":2,"BaseActions":[{"name":"BA_AddBuff","values":["2"]},{"name":"BA_AddBuff","values":["2"]}]}""",
            """{"id":3,"buffDurationType":2,"Duration":1,"RemoveActions":[{"name":"BA_RemoveBuff","values":["3"]},{"name":"CA_ATK","values":["1"]}]}""");
        ApplyEffect(1);
        ship.AddHP(-1);
        Assert.Single(game.Errors);
        ApplyEffect(2);
        Assert.Equal(2, game.Errors.Count);
        ApplyEffect(3);
        ship.RemoveBuff(3);
        // Buff 3 names itself in its remove actions. An attack of 101 shows that they ran just
        // once.
        Assert.Equal((false, 101), (ship.HasBuff(3), ship.GetAttackValue()));
        ship.AddHP(-1);
        Assert.Equal(98, ship.GetHP());
    }

    [Fact]
    public void ClearingDebuffsKeepsOtherBuffs()
    {
        AddEffectRows(
            """{"id":1,"buffDurationType":2,"Duration":-1,"IsDebuff":true}""",
            """{"id":2,"buffDurationType":2,"Duration":-1}""",
            """{"id":3,"buffDurationType":4,"IsDebuff":true}""");
        Array.ForEach([1, 2, 3], ApplyEffect);
        // A duration of -1 doesn't run out, so buff 2 outlasts these 100 seconds.
        AdvanceTime(100);
        ship.ClearDeBuff(true);
        Assert.Equal((false, true, false), (ship.HasBuff(1), ship.HasBuff(2), ship.HasBuff(3)));
    }

    [Fact]
    public void AWeaponOwnerWithoutAShipTakesNoDamageAndNoBuffs()
    {
        AddEffectRows("""{"id":1,"buffDurationType":2}""");
        var nobody = new RunTimeShipData();
        nobody.BeAttack(new BulletAttackInfo(ship, 100));
        nobody.AddHP(-5);
        BattleActionInterpreter.InterpreterHighAction(nobody, HighActionDictionary.GetParam(1));
        Assert.False(nobody.HasBuff(1));
        Assert.Equal(0, nobody.GetBulletAttackInfo(2, 7).ATK);
        Assert.Single(game.Errors);
    }

    private static void AddEffectRows(params string[] rows) => TestRows.AddRows(HighActionDictionary.Instance, rows);

    private void ApplyEffect(int id) => BattleActionInterpreter.InterpreterHighAction(ship, HighActionDictionary.GetParam(id));

    private void AdvanceTime(float seconds)
    {
        // Steps of 0.125 are exact in binary, so the sum has no rounding error and 0.5 seconds are
        // exactly four updates.
        for (var passed = 0f; passed < seconds; passed += 0.125f)
            ship.UpdateFixTimeBuff(0.125f);
    }

    /// <summary>A ship with 100 health and 100 attack.</summary>
    private sealed class TestShip : RunTimeShipData
    {
        public TestShip()
        {
            HP = new CharacterConsumAttribute(100, 100);
            HP.SetEvent(OnHPChange, null, OnHPZero);
            ATK = new CharacterAttributeBase_Long(100);
            InitBuff();
        }
    }
}
