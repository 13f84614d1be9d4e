/*
 * Drops pickups into a running battle and checks how they move, what they give the ship and when
 * they vanish; one test covers the texts that pop up instead. The constructor sets the speeds and
 * distances that the expected positions rest on and takes half the ship's health, so that a heal
 * can be seen. A test then calls DropPickup, lets the game run some frames and reads the result
 * from the ship, from the shared stage data or from the pickup's own row. Many of these settings
 * live in singletons, so a test has to set the ones it depends on before the frames run.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class PickupTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the game exists before the ship is created in
    /// it.
    /// </summary>
    private readonly GameRun game = new();
    private readonly RunTimeShip_P ship = PlayerShipFactory.Create();

    public PickupTests()
    {
        var constants = ConfigMgr.Instance.constSettingConfig;
        constants.ItemAttractDis = 20;
        constants.ItemAttractSpeed = 60;
        constants.GoldAttractSpeed = 90;
        constants.ItemMoveSpeed = 10;
        constants.ItemMoveUpSpeed = 20;
        constants.ballteDropTime = 30;
        AddRows(BattleItemDictionary.Instance, """{"id":1,"BaseActions":[{"name":"BA_AddHP","values":["100"]}]}""", """{"id":107}""", """{"id":108}""");
        BattleLayers.ConfigureCollisions();
        ship.LoseHP(500);
        game.RunFrames(2);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void APickupThatIsNearFliesToTheShipAndWorksOnce()
    {
        // The ship is at the origin, so this pickup is 19 away and within the attraction distance
        // of 20, while the other one is more than 50 away.
        var near = DropPickup<AutoMove>(new Vector3(0, 19, 0), 1);
        var far = DropPickup<AutoMove>(new Vector3(50, 19, 0), 1);
        // The pickup touches two colliders of the ship at once, but must work only once.
        ship.GetShipView().SceneObject.AddComponent<CircleCollider>().IsTrigger = true;
        game.RunUntil(() => !near.IsAlive());
        game.RunFrames(5);
        // The ship had 500 health, so one pickup gives 600 and a second effect would give 700.
        Assert.Equal(600, ship.GetHP());
        Assert.True(far.Transform.Position.Y < 19);
        // Drop time is set to 30, so 30 * 60 frames on top of those already run outlast it at 60
        // frames per second.
        game.RunFrames(30 * 60);
        Assert.False(far.IsAlive());
    }

    [Fact]
    public void PickupsOfOneKillDriftApart()
    {
        var all = new SceneObject("pickups").Transform;
        AutoMove[] pickups = [.. Enumerable.Range(0, 3).Select(static _ => DropPickup<AutoMove>(new Vector3(40, 60, 0), 1))];
        foreach (var pickup in pickups)
            pickup.Transform.SetParent(all);
        game.RunFrames(90);
        // Sorting makes the check independent of which pickup drifts to which side; only the gaps
        // between neighbours count.
        var places = pickups.Select(static pickup => pickup.Transform.Position.X).Order().ToArray();
        Assert.True(places[1] - places[0] > 7 && places[2] - places[1] > 7, string.Join(" ", places));
    }

    [Fact]
    public void PickupTextsPopUpFadeAndDoNotOverlap()
    {
        var template = SceneObject.CreateTemplate("words");
        var mover = new SceneObject("mover", template.Transform);
        var words = template.AddComponent<ShipPickCtr>();
        (words.Go, words.Txt_Skill) = (mover, new SceneObject("text", mover.Transform).AddComponent<TextMesh>());
        // Each clone needs a mover and a text of its own, since the heights compared below differ
        // between the two.
        var (first, second) = (template.Clone().GetComponent<ShipPickCtr>()!, template.Clone().GetComponent<ShipPickCtr>()!);
        first.ShowMsg("one");
        second.ShowMsg("two");
        // The frame counts are steps, not totals: the text is checked after 7, 19, 40 and 79
        // frames, twice while fading in, once at full strength and once while fading out.
        foreach (var (frames, alpha) in new[] { (7, 0.4f), (12, 0.75f), (21, 1), (39, 0.5f) })
        {
            game.RunFrames(frames);
            Assert.Equal(alpha, first.Txt_Skill!.Color.A, 0.001f);
        }

        Assert.Equal(24, first.Go!.Transform.LocalPosition.Y);
        Assert.True(second.Go!.Transform.LocalPosition.Y > 28);
        game.RunFrames(20);
        Assert.False(first.Go.ActiveSelf);
        // With the first text out of the way, the second one has nothing to avoid and stops at the
        // normal height of 24.
        first.SceneObject.SetActive(false);
        second.ShowMsg("three");
        game.RunFrames(20);
        Assert.Equal(24, second.Go.Transform.LocalPosition.Y);
    }

    [Fact]
    public void AReleasedGoldCoinFliesToTheShipAndCountsOnce()
    {
        var coin = DropPickup<AutoMove_Line>(new Vector3(40, 60, 0), 0);
        // A coin waits where it was dropped until SetMoveData releases it.
        game.RunFrames(30);
        Assert.Equal(new Vector3(40, 60, 0), coin.Transform.Position);
        coin.SetMoveData(true, Vector3.UnitY);
        Time.Scale = 0;
        game.RunFrames(5);
        Assert.Equal(0, StageConstData.BattleGoldNum);
        Time.Scale = 1;
        game.RunFrames(10);
        // The range is wide on purpose: the coin must be on its way down but not yet at the ship.
        Assert.InRange(coin.Transform.Position.Y, 30, 59);
        game.RunUntil(() => !coin.IsAlive());
        game.RunFrames(5);
        Assert.Equal(1, StageConstData.BattleGoldNum);
    }

    [Fact]
    public void ARandomBuffIsOfferedByOnePickupAtATime()
    {
        AddRows(HighActionDictionary.Instance, """{"id":11}""", """{"id":12}""");
        var free = ItemDropManager.Instance.DropEffects;
        free.AddRange([11, 12]);
        var pickup = DropPickup<AutoMove>(new Vector3(40, 60, 0), 108);
        game.RunFrames();
        var first = pickup.sTRItem!.BaseActions[0].GetInt(0);
        // The two ids add up to 23, so 23 - first is the other one: if the pickup took 11, only 12
        // is left in the list.
        Assert.Equal([23 - first], free);
        game.RunFrames(125);
        Assert.Equal(23 - first, pickup.sTRItem!.BaseActions[0].GetInt(0));
        // On changing its offer, the pickup has put the first buff back into the list and taken
        // the other one out.
        Assert.Equal([first], free);

        // All other buffs are in use, so the pickup keeps its present buff.
        free.Clear();
        game.RunFrames(125);
        Assert.Equal(23 - first, pickup.sTRItem!.BaseActions[0].GetInt(0));
    }

    [Fact]
    public void AShipSwitchIsOfferedOnlyWhenThereIsAnotherShip()
    {
        (StageDataManager.PlayerShipID, StageConstData.AllShipIDs) = (101, [101, 0, 0]);
        // The zeros in the line-up are empty places, so ship 101 has no partner here and the
        // pickup hides itself.
        var alone = DropPickup<AutoMove>(new Vector3(40, 60, 0), 107);
        game.RunFrames();
        Assert.False(alone.SceneObject.ActiveSelf);
        StageConstData.AllShipIDs = [101, 102, 0];
        var offer = DropPickup<AutoMove>(new Vector3(40, 60, 0), 107);
        var trial = DropPickup<AutoMove>(new Vector3(40, 60, 0), 9102);
        game.RunFrames();
        Assert.Equal(("BA_SwitchShip", "102"), (offer.sTRItem!.BaseActions[0].name, offer.sTRItem.BaseActions[0].values[0]));
        Assert.Equal(("BA_TryShip", "102"), (trial.sTRItem!.BaseActions[0].name, trial.sTRItem.BaseActions[0].values[0]));
    }

    private static T DropPickup<T>(Vector3 place, int item) where T : AutoMove, new()
    {
        var dropped = new SceneObject("pickup") { Tag = GlobalConst.ItemTag, Layer = BattleLayers.Pickup };
        dropped.Transform.Position = place;
        dropped.AddComponent<CircleCollider>().IsTrigger = true;
        var pickup = dropped.AddComponent<T>();
        // The id is set after AddComponent but before any frame runs. Tests therefore run a frame
        // before they read sTRItem.
        pickup.itemID = item;
        return pickup;
    }
}
