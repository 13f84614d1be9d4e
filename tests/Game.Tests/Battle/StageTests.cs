/*
 * Calls the rules of battles directly, on table rows and static battle data that each test fills
 * in first. Rows must be there before the call that reads them, such as InitData, InitItemDropInfo
 * or SetBFData. The last three tests also put a StageCommonControler into the scene, take the
 * battle from ReadyBattle to StartBattle, and send input or messages to see when the game pauses
 * or changes its speed. Time.Scale, the battle status and the random numbers are shared static
 * state, so the order of steps within a test matters.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

/// <summary>Tests those rules of battles that need no fight, such as what a battle drops, which buffs it offers and which goals it has.</summary>
public sealed class StageTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheBattleStatusChangesOnlyInItsAllowedOrder()
    {
        var starts = 0;
        // A start message that comes before the status has changed would add 100 instead of 1. So
        // the final 1 proves both that it came once and that it came late enough.
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Start, _ => starts += GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) ? 1 : 100);
        (BattleEnum Asked, bool Answer)[] way =
        [
            (BattleEnum.ReadyBattle, false), (BattleEnum.Home, true), (BattleEnum.Home, false), (BattleEnum.StartBattle, false), (BattleEnum.ReadyBattle, true),
            (BattleEnum.StartBattle, true), (BattleEnum.StartBattle, false),
            (BattleEnum.GameFinish, false), (BattleEnum.GameClear, true), (BattleEnum.GameFinish, true),
            (BattleEnum.Settle, true), ((BattleEnum)5, false), (BattleEnum.Home, true),
        ];
        // The steps build on each other, because each request meets the status that the earlier
        // ones left. GameFinish, for example, is refused right after StartBattle but accepted
        // after GameClear.
        Assert.All(way, static step => Assert.Equal(step.Answer, GlobalConstData.SetBattleStatus(step.Asked)));
        Assert.Equal(1, starts);
    }

    /// <summary>
    /// The rows enclose the limit exactly: 300000 still leaves the ship at full strength, and
    /// 300001 weakens it.
    /// </summary>
    [Theory]
    [InlineData(400000, 3)]
    [InlineData(300000, 1)]
    [InlineData(300001, 3)]
    public void AMissionWeakensAShipFarBelowItsRecommendedPower(int recommended, float limit)
    {
        AddRows(MissionDictionary.Instance, $$"""{"id":1001,"Recpower":{{recommended}},"PassTime":90}""");
        StageConstData.C_Stage = new Stage { id = 1001 };
        StageConstData.InitData(BattleMode.LevelMode);
        Assert.Equal((limit, 90, true), (StageConstData.MissionLimit, StageConstData.DeadTime, StageConstData.ShowMultiKill));
        // The mission is still the same, but a maze ignores its recommended power and lets neither
        // side shoot.
        StageConstData.InitData(BattleMode.RS_Maze);
        Assert.Equal((1, false, false), (StageConstData.MissionLimit, StageConstData.PlayerCanShoot, StageConstData.EnemyCanShoot));
    }

    [Fact]
    public void AMissionHasAtMostThreeStarGoals()
    {
        AddRows(MissionDictionary.Instance,
            """{"id":1001,"isPass":1,"BeHitTimes":3,"KillNumbers":43,"LeftHP":50,"PassTime":120}""", """{"id":1002,"LeftHP":50,"PassTime":120}""");
        // The first mission has all five goals, of which the first three are kept. The type tells
        // the kind of goal and not its place in the list, so the second mission's two goals are 3
        // and 4.
        Assert.Equal([(0, 1), (1, 3), (2, 43)], EvaluateInfo.BuildMissionEva(1001).Select(static star => (star.type, star.TargetValue)));
        Assert.Equal([(3, 50), (4, 120)], EvaluateInfo.BuildMissionEva(1002).Select(static star => (star.type, star.TargetValue)));

        StageConstData.BeAttackTime = 3;
        StageConstData.KillEnemyCount = 3;
        // Three of seven enemies are 42.86 percent. The goal of 43 is still met, so the share must
        // not be cut down to 42.
        StageConstData.NeedKillEnemyCount = 7;
        StageDataManager.BattleResult = 1;
        // 120.9 still meets the goal of 120, as the fraction of a second doesn't count.
        StageConstData.StartTime = 120.9f;
        // The status is forced because the normal way to GameFinish leads through several other
        // states.
        GlobalConstData.ForceSetBattleStatus(BattleEnum.GameFinish);
        Assert.Equal([true, true, true], EvaluateInfo.BuildMissionEva(1001).Select(static star => star.GetCompleteState()));
        Assert.Equal([false, true], EvaluateInfo.BuildMissionEva(1002).Select(static star => star.GetCompleteState()));
        // The allowed number of hits is included: 3 hits meet a goal of 3, and 4 don't.
        StageConstData.BeAttackTime = 4;
        Assert.False(EvaluateInfo.CheckPassInfo(1, 3));
    }

    [Fact]
    public void APowerUpDropsWithGrowingChanceUpToItsLimit()
    {
        var pickup = SceneObject.CreateTemplate("BattleItem");
        pickup.AddComponent<AutoMove>();
        AssetLoader.Instance.PrefabDic["Item/BattleItem"] = pickup;
        var drops = ItemDropManager.Instance;

        // An enemy may be destroyed before any drops are set up. This must neither fail nor leave
        // a pickup behind.
        drops.CalEnemyDie(Vector3.Zero);
        // Each entry holds an id, a limit and a chance out of 10000. Pickup 101 reaches 10000 at
        // the fifth enemy at the latest, 102 drops for certain until its limit of 2, and 103 never
        // drops. So the result is the same for all random numbers.
        drops.InitBattleDrop("101-1-2000;102-2-20000;103-1-0");
        // The chance of pickup 101 grows by 2000 with each destroyed enemy that doesn't drop it.
        for (var kill = 0; kill < 5; kill++)
            drops.CalEnemyDie(new Vector3(20, 0, 0));
        Assert.Equal([101, 102, 102], GetDroppedItemIds());

        // This raises the zero chance of 103 to a certain drop, and adds 104, which the setup
        // didn't name. Pickups 101 and 102 have reached their limits and don't come again.
        drops.AddBattleItemRate(103, 10000);
        drops.AddBattleItemRate(104, 10000);
        drops.CalEnemyDie(Vector3.Zero);
        Assert.Equal([101, 102, 102, 103, 104], GetDroppedItemIds());
        Assert.Equal((10000, 0), (drops.GetBattleItemWeight(104), drops.GetBattleItemWeight(105)));

        IEnumerable<int> GetDroppedItemIds() => drops.SceneObject.GetComponentsInChildren<AutoMove>().Select(static item => item.itemID).Order();
    }

    [Fact]
    public void ADropWithZeroChanceUsesNoRandomNumber()
    {
        // With the same seed, the next number is the same only if both drops have used up equally
        // many numbers before it.
        Assert.Equal(RollNumberAfterDrop("102-1-100"), RollNumberAfterDrop("102-1-100;101-1-0"));

        static int RollNumberAfterDrop(string drops)
        {
            Randomness.Shared = new SeededRandom(1);
            ItemDropManager.Instance.InitBattleDrop(drops);
            ItemDropManager.Instance.CalEnemyDie(Vector3.Zero);
            return Randomness.Shared.Range(0, 10000);
        }
    }

    [Fact]
    public void ALostBattlePaysTheShareThatWasPlayedWithoutRandomItems()
    {
        var ship = PlayerShipFactory.Create();
        // A share of 0.4 turns 100 into 40, and 1 into less than a whole item. Item 2002 would
        // still give one of its 4, but its chance is below 10000, so it counts as random and is
        // left out.
        AddRows(MissionDictionary.Instance, """{"id":1001,"resources":"1001-100-10000;2001-1-10000;2002-4-9999"}""", """{"id":1002}""");
        var stage = new Stage { id = 1001, dropEffects = [7] };
        ItemDropManager.Instance.InitItemDropInfo(stage);
        Assert.Equal([(1001, 40)], ItemDropManager.Instance.CalSettlementItem(0.4f).Select(static item => (item.ID, item.Num)));
        Assert.Equal([7], ItemDropManager.Instance.DropEffects);
        // The bonus counts in thousandths: 200 adds a fifth, which makes 48 out of 40.
        ship.GoldAddPlus.AddBaseUp(200);
        Assert.Equal([(1001, 48)], ItemDropManager.Instance.CalSettlementItem(0.4f).Select(static item => (item.ID, item.Num)));
        stage.id = 1002;
        ItemDropManager.Instance.InitItemDropInfo(stage);
        // The stage still names effect 7, but mission 1002 has no resources, and then the effects
        // are dropped as well.
        Assert.Empty(ItemDropManager.Instance.DropEffects);
    }

    [Fact]
    public void ABuffOfferContainsItsNamedBuffsAndFillsUpWithOthers()
    {
        StageConstData.C_Stage = new Stage { id = 2001 };
        AddRows(BattleBuffDictionary.Instance,
            """{"id":1,"Type":5,"Weight":1}""", """{"id":2,"Type":5,"Weight":1}""", """{"id":3,"Weight":1,"RecommendRank":2}""",
            """{"id":4,"Weight":1,"Difficulty":[1]}""", """{"id":5,"Weight":1,"CheckType":1}""");
        var offers = BattleBuffControl.I;
        offers.SetBFData(new BaseAction("BA_AddBattleBuff", "2", "1", "2", "1"));
        Assert.True(StageConstData.BFStage);
        offers.ShowBattleBuffUI();
        // Offer 2 is of the same kind as offer 1, offer 4 belongs to another chapter, and offer 5 to another mode.
        Assert.Equal([1, 3], offers.SelectIds);
        // The index counts from 0 within SelectIds, so 1 means buff 3, the only one with a
        // RecommendRank.
        Assert.Equal(("BattleBuff2", 1), (offers.key, offers.GetRecommondIndex()));
    }

    [Fact]
    public void ABattleStartsPausedIfTheWindowHasNoFocus()
    {
        var pauses = 0;
        MsgDispatcher.AddEventListener(MyGlobalEventType.PauseBattle, _ => pauses++);
        Ferrox.FerroxBehaviour.Init();
        new SceneObject("stage").AddComponent<StageCommonControler>();
        GlobalConstData.ForceSetBattleStatus(BattleEnum.ReadyBattle);
        game.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: false));
        // The lost focus is only remembered here, since there is no running battle to pause. The
        // pause follows as soon as the status changes, without another frame.
        Assert.Equal(0, pauses);
        GlobalConstData.SetBattleStatus(BattleEnum.StartBattle);
        Assert.Equal(1, pauses);
    }

    [Fact]
    public void EscapePausesABattle()
    {
        var pauses = 0;
        MsgDispatcher.AddEventListener(MyGlobalEventType.PauseBattle, _ => pauses++);
        new SceneObject("stage").AddComponent<StageCommonControler>();
        VexaSDKManager.InitSDK();
        GlobalConstData.ForceSetBattleStatus(BattleEnum.ReadyBattle);
        GlobalConstData.SetBattleStatus(BattleEnum.StartBattle);
        game.RunFrames(1, new InputEvent(InputKind.KeyDown, Text: "Escape"));
        Assert.Equal(1, pauses);
        // Within a battle, the key must not open the platform's exit dialog as well.
        Assert.DoesNotContain("showExitDialog()", game.Platform.Calls);
    }

    [Fact]
    public void TheGameSlowsDownWithoutATouchIfTheSettingIsOn()
    {
        // The setting is switched on before the stage object exists and before the battle starts.
        SetDataManager.Instance.SetData("TouchCheck", 1);
        new SceneObject("stage").AddComponent<StageCommonControler>();
        GlobalConstData.ForceSetBattleStatus(BattleEnum.ReadyBattle);
        GlobalConstData.SetBattleStatus(BattleEnum.StartBattle);
        Assert.Equal(1, Time.Scale);
        RunWithInput(new InputEvent(InputKind.PointerDown, new Vector2(500, 500)));
        RunWithInput(new InputEvent(InputKind.PointerUp, new Vector2(500, 500)));
        Assert.Equal(0.2f, Time.Scale, 0.001f);
        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, false);
        Assert.Equal((0, true), (Time.Scale, GlobalConstData.IsPause));
        MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false);
        // Resuming gives full speed at first. The slowdown returns only in the frames that follow,
        // even without new input.
        Assert.Equal((1, false), (Time.Scale, GlobalConstData.IsPause));
        RunWithInput();
        Assert.Equal(0.2f, Time.Scale, 0.001f);
        // The game slows down while no finger steers the ship. A destroyed ship can't be steered, so the game runs at full speed until the ship comes back.
        MsgDispatcher.SendMessage(MyGlobalEventType.OnPlayer_Die, Vector3.Zero);
        game.RunFrames(60);
        Assert.Equal(1, Time.Scale, 0.001f);
        RunWithInput();
        Assert.Equal(0.2f, Time.Scale, 0.001f);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Fail);
        // A lost battle must not leave the slow speed behind for whatever comes next.
        Assert.Equal((1, false), (Time.Scale, Input.IsMultiTouchOn));

        // The input goes into the first frame only, and CheckTouch is called after each frame. The
        // 120 frames give the speed time to settle within 0.001 of its goal.
        void RunWithInput(params InputEvent[] input)
        {
            for (var i = 0; i < 120; i++)
            {
                game.RunFrames(1, i == 0 ? input : []);
                StageCommonControler.CheckTouch();
            }
        }
    }
}
