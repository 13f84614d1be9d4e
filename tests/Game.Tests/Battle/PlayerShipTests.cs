/*
 * Hits, kills, revives and swaps the player's ship and checks its health, its buffs and the events
 * it sends. Damage goes through HitShip, which calls BeAttack, so shields, dodging and buffs get
 * their say before health is lost. Anything that lasts for a time ends only while RunFrames is
 * running, and the frame counts are chosen to fall just before or after such an end. The listeners
 * store event names in order of arrival, so tests can check the order as well as the number.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class PlayerShipTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];
    private readonly RunTimeShip_P ship = PlayerShipFactory.Create();

    public PlayerShipTests()
    {
        foreach (var name in (string[])[MyGlobalEventType.OnPlayer_Die, MyGlobalEventType.Player_BeAttack, MyGlobalEventType.Player_Dodge])
            MsgDispatcher.AddEventListener(name, _ => recordedEvents.Add(name));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void ShieldsAbsorbHitsBeforeTheShipDodgesOrIsHurt()
    {
        ship.SwitchDivineShield(true);
        HitShip(100);
        ship.SwitchDivineShield(false);
        // A hit stopped by the divine shield costs no health and sends none of the recorded
        // events.
        Assert.Equal((1000, 0), (ship.GetHP(), recordedEvents.Count));

        ship.GetPlayerBlockShield()!.SetMaxNumAndCD(1, 1, 5, true);
        ship.AddBlockShield(1);
        HitShip(100);
        Assert.Equal((1000, false), (ship.GetHP(), ship.GetPlayerBlockShield()!.HasLeft()));

        // A charge that has stopped a hit also protects the ship from the next hits for half a second.
        HitShip(100);
        Assert.Equal(1000, ship.GetHP());
        // At 60 frames per second, 32 frames are 0.53 seconds, just past the protection.
        game.RunFrames(32);
        HitShip(100);
        Assert.Equal(900, ship.GetHP());

        // This bonus makes the dodge certain. The effect of the bullet still works: the 100 damage
        // is avoided, but row 5 takes 50, which leaves 850.
        ship.DodgePer.AddBaseUp(1000);
        AddRows(HighActionDictionary.Instance, """{"id":5,"BaseActions":[{"name":"BA_AddHP","values":["-50"]}]}""");
        ship.BeAttack(new BulletAttackInfo(null, 100) { EffectID = 5 });
        Assert.Equal(850, ship.GetHP());
        Assert.Equal([MyGlobalEventType.Player_BeAttack, MyGlobalEventType.Player_Dodge], recordedEvents);
        // Only the hit that took the ship to 900 counts; those that were absorbed or dodged do
        // not.
        Assert.Equal(1, StageConstData.BeAttackTime);
    }

    [Fact]
    public void TheShipDiesOnceAndRevivesWithFullHealth()
    {
        AddRows(HighActionDictionary.Instance,
            """{"id":900009,"buffDurationType":2,"Duration":1,"AddActions":[{"name":"BA_AddDivineShield","values":["1"]}]}""");
        ship.GetShipView().Transform.Position = new Vector3(3, -40, 0);
        // The shield lasts about 6 frames, so it has ended after 10 and can't stop the deadly hit.
        ship.AddDivineShield(0.1f);
        game.RunFrames(10);
        HitShip(5000);
        // The ship is already dead, so these two further ways to die must not send the death event
        // again.
        ship.OnKillSelf();
        ship.GetShipView().AutoDestroy();
        Assert.Equal([MyGlobalEventType.OnPlayer_Die, MyGlobalEventType.Player_BeAttack], recordedEvents);
        Assert.True(ship.IsDie());
        Assert.Equal(new Vector3(3, -40, 0), ship.GetPos());
        Assert.False(ship.GetShipView().SceneObject.ActiveSelf);

        ship.ReviveShip(PlayerShipFactory.ShipId);
        Assert.Equal((1000, true), (ship.GetHP(), ship.GetShipView().SceneObject.ActiveSelf));
        // A revived ship is protected for a while. The hit does nothing now, but costs 100 health
        // after 70 frames, when the one second of row 900009 is over.
        HitShip(100);
        Assert.Equal(1000, ship.GetHP());
        game.RunFrames(70);
        HitShip(100);
        Assert.Equal(900, ship.GetHP());

        ship.OnKillSelf();
        ship.ReviveShip(102);
        Assert.Equal((102, 1000), (ship.ShipID, ship.GetHP()));
    }

    [Fact]
    public void AHigherMaximumHealsTheShipButReplacingABonusDoesNot()
    {
        HitShip(500);
        ship.HP.AddBaseUp(200);
        game.RunFrames(1);
        // The maximum rises from 1000 to 1200 and health from 500 to 700. 700 / 1200 is 58.3
        // percent, which is reported rounded up as 59.
        Assert.Equal((700, 59), (ship.GetHP(), ship.GetHPPer()));
        // Both changes happen before the next frame, so the maximum ends where it was and there is
        // nothing to heal.
        ship.HP.AddBaseUp(-200);
        ship.HP.AddBaseUp(200);
        game.RunFrames(1);
        Assert.Equal(700, ship.GetHP());
    }

    [Fact]
    public void ABuffCanSaveTheShip()
    {
        AddRows(HighActionDictionary.Instance,
            """{"id":6,"buffDurationType":4,"Duration":1,"TriggerTime":21,"ConsumeTime":21,"BaseActions":[{"name":"BA_AddHPPer","values":["30"]}]}""");
        ship.AddBuff(6);
        HitShip(5000);
        // The deadly hit sets off the buff, which brings the ship back with 30 percent of 1000.
        // The buff is used up by that, so the next such hit kills.
        Assert.Equal((300, false), (ship.GetHP(), ship.IsDie()));
        HitShip(5000);
        Assert.True(ship.IsDie());
    }

    [Fact]
    public void TheWingmansHealthBonusDoesNotAddUpOverBattles()
    {
        AddRows(WingmanStarProDictionary.Instance, """{"id":10001,"WingmanID":1}""");
        AddRows(WingmanRankUpDictionary.Instance, """{"id":10000,"BreakProp":"1_500"}""");
        StageSingleControl.Instance.Stage_WingmanControl.InitCtr(10001);
        // The bonus makes 1000 + 500. If it were added again for the second battle, that ship
        // would have 2000.
        for (var battle = 0; battle < 2; battle++)
            Assert.Equal(1500, StageHelper.InsPlayer(PlayerShipFactory.ShipId, Vector3.Zero)!.GetHP());
    }

    [Theory]
    [InlineData(false, false, PlayerShipFactory.ShipId)]
    [InlineData(true, false, 102)]
    [InlineData(false, true, PlayerShipFactory.ShipId)]
    [InlineData(true, true, 102)]
    public void AShipTrialEndsOnceEvenAfterAShipChangeOrDeath(bool changesShip, bool falls, int flown)
    {
        const int lent = 103, trialTimer = 1065;
        AddRows(PlayerShipDictionary.Instance, """{"id":103,"ShipID":3}""");
        AddRows(HighActionDictionary.Instance, """{"id":1065,"buffDurationType":2,"RemoveActions":[{"name":"BA_RecoverShip"}]}""");
        StageDataManager.SetShipData(PlayerShipFactory.ShipId);
        StageDataManager.Instance.StartTrialShip(lent, 1);
        // During the trial the ship flies as the lent one, while the player's own ship id stays as
        // it was.
        Assert.Equal((lent, PlayerShipFactory.ShipId), (ship.ShipID, StageDataManager.GetPlayerShipID()));
        if (falls)
            ship.OnKillSelf();
        if (changesShip)
            StageDataManager.Instance.Player_SwitchShip(102);
        // Changing the ship ends the trial at once, but death alone leaves its timer running.
        Assert.Equal(!changesShip, ship.HasBuff(trialTimer));
        // The trial runs out here, also while the ship is dead, so the revival below must use the
        // player's own ship.
        game.RunFrames(70);
        if (falls)
            ship.ReviveShip(StageDataManager.PlayerShipID);
        Assert.Equal((flown, flown, false), (ship.ShipID, StageDataManager.GetPlayerShipID(), ship.HasBuff(trialTimer)));
    }

    [Fact]
    public void FullPowerAndInvincibilityLastUntilTheLastGrantEnds()
    {
        ship.AddDivineShield(0.5f);
        game.RunFrames(15);
        ship.AddDivineShield(0.5f);
        // The first grant ends at frame 30 and the second, given at frame 15, at frame 45. The hit
        // at frame 35 is stopped only by the second; the one at frame 50 gets through.
        game.RunFrames(20);
        HitShip(100);
        Assert.Equal(1000, ship.GetHP());
        game.RunFrames(15);
        HitShip(100);
        Assert.Equal(900, ship.GetHP());

        // Switching off without a grant must not count as a debt, or the next grant would only
        // cancel it out.
        ship.SwitchInfinitePower(false);
        ship.SwitchInfinitePower(true);
        Assert.True(ship.IsInfinitePower());
        ship.SwitchInfinitePower(false);
        Assert.False(ship.IsInfinitePower());
    }

    private void HitShip(int attack) => ship.BeAttack(new BulletAttackInfo(null, attack));
}
