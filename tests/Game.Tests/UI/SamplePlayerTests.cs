/*
 * Checks the players that SamplePlayer can load over a running game. The constructor starts the
 * game and brings it to the home screen, and each test then loads a player and reads the result
 * from the game's singletons and tables. One test alternates two players and compares reports of
 * the whole state, which shows anything that one player leaves to the next. The other two measure
 * a loaded player against the tables: the full one must be at the top of them, the midway one
 * strictly between nothing and everything.
 */
using Ferrox.Login;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class SamplePlayerTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    /// <summary>
    /// The field initializer has already created the GameRun here, and xUnit makes a new instance
    /// for each test case, so no case reuses the GameRun of another.
    /// </summary>
    public SamplePlayerTests()
    {
        GameStart.Begin();
        game.RunUntilHome();
        // The open home screen would count every change, so it is closed.
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
    }

    /// <summary>
    /// Reads through the singleton on each use, so it gives the items of whichever player is loaded
    /// at that moment.
    /// </summary>
    private static OrderedDictionary<int, int> OwnedItems => UserDataManager.Instance.RunTimeData.userItem_EncryptList;

    public void Dispose() => game.Dispose();

    [Fact]
    public void LoadingAPlayerLeavesNoStateOfThePreviousPlayer()
    {
        // Counted before the first load: the beginner must have the same totals as the game has
        // when it reaches home by itself.
        var begun = PlayerTotals.CountAll();
        SamplePlayer.Beginner.LoadAndDisableSaving();
        Assert.Equal(begun, PlayerTotals.CountAll());

        // Some objects are created only when they are first needed, so the test compares the states after two rounds.
        var left = new List<string>[2];
        // The rounds must differ in what they leave behind, or a leftover would look the same in
        // both reports. Round 0 adds 0 and round 1 adds 100, for example stage 1002 and then 1102.
        for (var i = 0; i < left.Length; i++)
        {
            SamplePlayer.MaxedOut.LoadAndDisableSaving();
            LeaveStateBehind(100 * i);
            SamplePlayer.Beginner.LoadAndDisableSaving();
            // Leaves out lines that may differ: what the garbage collector has left, how often home's lists were shown, and the log that the console has yet to
            // take.
            left[i] = PersistentStateReport.CreateLines().FindAll(static line
                => !line.StartsWith("LatestRequest.Latest", StringComparison.Ordinal)
                    && !line.Contains(".showCallNumber = ")
                    && !line.Contains(".Item2.logQueue."));
        }

        Assert.Equal(left[0], left[1]);
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Changes state that is held in different places: the battle, the items, the saved settings
    /// and a static field. With more = 0 it writes Slot_0 and the account type None, with more =
    /// 100 it writes Slot_100 and Account.
    /// </summary>
    private static void LeaveStateBehind(int more)
    {
        StageDataManager.InitBattleData(
            BattleMode.InfinityMode,
            StageDictionary.GetParam(1002 + more),
            StageDataManager.GetCurrentUseShip(),
            [1],
            [4001 + more]);
        UserItemControl.I.TryUseItem(ItemWayInfo.Default, 1001, 1 + more, showLack: false);
        SetDataManager.Instance.SetData($"Slot_{more}", more);
        ILoginProcedure.accountType = more > 0 ? AccountType.Account : AccountType.None;
    }

    [Fact]
    public void TheOwnerPlayerHasEverythingAtItsMaximum()
    {
        SamplePlayer.MaxedOut.LoadAndDisableSaving();
        Assert.All(
            MissionDictionary.GetParamList().Where(static mission => mission.M == 1),
            static mission => Assert.Equal(3, PlayDataManager.Instance.GetStarCount(mission)));
        // The indexer takes the item's id as key and throws if the item is not owned, so
        // Assert.All reports an absent item as well as a count of zero.
        Assert.All(
            STRItemDictionary.GetParamList().Where(static item => item.Type == STRItemType.ToName && !item.AutoConsume),
            static item => Assert.NotEqual(0, OwnedItems[item.id]));
        // The property pattern turns a ship that is not owned into a failed assertion instead of a
        // null reference.
        Assert.All(
            ShipShowDataDictionary.GetParamList(),
            static ship => Assert.True(PlayerShipControl.I.GetShipData(ship.id) is { } owned
                && owned.IsLevelMax()
                && owned.IsStarMax()
                && ShipRankControl.I.IsLevelMax(STRItemType.PlayerShip, ship.id)));
        Assert.All(
            WingmanDictionary.GetParamList(),
            static wingman => Assert.True(WingmanControl.I.isFull(wingman.id) && WingmanControl.I.isFullStar(wingman.id)));
        Assert.All(
            PilotShowConfigDictionary.GetParamList(),
            static pilot => Assert.True(PilotControl.I.GetPilotData(pilot.id) is { } owned && owned.IsLevelMax() && owned.IsStarMax()));
        Assert.All(
            Enumerable.Range(0, ShipSlotControl.SlotCount),
            static slot => Assert.True(ShipSlotControl.I.GetNextSlotInfo(slot) is null && EquipmentControl.I.CurrentEquipment[slot] is not null));
        Assert.False(MilitaryControl.I.HasNextLevel());
    }

    [Fact]
    public void TheMidwayPlayerHasSomeOfEverything()
    {
        SamplePlayer.Midway.LoadAndDisableSaving();
        // Every row must satisfy 0 < Has < All. The ranks leave out the first level on both sides,
        // so a player at level 1 has 0 and fails like a player without any ship.
        Assert.All(
            [
                ("missions",
                    CareerSimulator.Missions.Count(static mission => PlayDataManager.Instance.GetStarCount(mission) > 0),
                    CareerSimulator.Missions.Length),
                ("rewards",
                    CareerSimulator.Missions.Count(static mission => PlayDataManager.Instance.HasCanGetRwd(mission.id)),
                    CareerSimulator.Missions.Length),
                ("ships", PlayerShipControl.I.GetAllShip().Count, ShipShowDataDictionary.GetParamList().Count),
                ("wingmen",
                    WingmanDictionary.GetParamList().Count(static wingman => WingmanControl.I.CheckOwnWingman(wingman.id)),
                    WingmanDictionary.GetParamList().Count),
                ("pilots", PilotControl.I.GetAllPilot().Count, PilotShowConfigDictionary.GetParamList().Count),
                ("ranks", MilitaryControl.I.GetLevel() - 1, militaryDictionary.GetParamList().Count - 1),
                ("items", OwnedItems.Count, STRItemDictionary.GetParamList().Count),
            ],
            static ((string What, int Has, int All) of) => Assert.True(of.Has > 0 && of.Has < of.All, $"{of.Has} of {of.All} {of.What}"));
    }
}
