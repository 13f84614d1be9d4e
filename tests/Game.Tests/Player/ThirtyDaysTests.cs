/*
 * Plays one scripted player through thirty days and compares her totals with hand-calculated
 * numbers after each step. AssertChanges runs a step, pays out waiting rewards, counts all totals
 * anew and notes any change that was not named. The steps build on each other, since game state
 * and the totals field carry over, so a step that is moved or removed shifts the numbers after it.
 * Mismatches are gathered in differences and reported together at the end.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ThirtyDaysTests : IDisposable
{
    private const int KestrelShipId = 50002;
    private const int BobbinWingmanId = 1;
    private const int WickPilotId = 1;

    private static readonly TimeSpan OneDay = TimeSpan.FromDays(1);
    /// <summary>
    /// Starting at ten in the morning puts the next daily resets on 3 March, at 00h and 04h, and
    /// the weekly one on 9 March.
    /// </summary>
    private static readonly DateTime FirstMonday = new(2026, 3, 2, 10, 0, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(FirstMonday);
    /// <summary>
    /// Collected instead of failing at once, so that one run shows all steps whose numbers have
    /// moved.
    /// </summary>
    private readonly List<string> differences = [];
    /// <summary>
    /// The count after the latest step. It starts empty, so the first step has to name everything
    /// that is counted.
    /// </summary>
    private Dictionary<string, string> totals = [];

    public void Dispose() => player.Dispose();

    // Each step names what happens and the totals that change; all other totals must stay the same. The numbers are sums from the tables,
    // worked out by hand: the power is a tenth of the health plus the attack, and a little more for critical hits and the like.
    // After a change of the tables, the failure names the new totals, which have to be worked out by hand again.
    [Fact]
    public void TotalsMatchTheTablesOverThirtyDays()
    {
        // Does nothing, and so records the state of a new player. Power is 10000 / 10 + 1000 =
        // 2000, plus 50 for critical hits and the like.
        AssertChanges("Monday, 2 March", static () => { },
            "energy=60 gold=2000 diamond=100 kestrel=1*1 rank=1 health=10000 attack=1000 power=2050",
            "A_MilitaryRank=1 A_DailyLoginGame=1 loginDay=1 SurPvpScore=1000",
            "shipFilms=1 wingmanFilms=3 goldFilms=3 energyGifts=5 packs=2 midnight=3.3.-00h morning=3.3.-04h week=9.3.-04h bestBox=3.3.-08h");
        // Kept for the second player further down, whose fresh start is compared with this one.
        var beginning = totals;
        AssertChanges("the first mission, with two stars", static () => WinMission(1001, stars: 2), "P_M1Count=1 slots=1 attack=1040 power=2091");
        AssertChanges("their rewards", static () => ClaimDoubledRewards(1001), "diamond=130 alloy=10");
        // An empty list demands that nothing changes: a reward that was claimed cannot be claimed
        // again.
        AssertChanges("their rewards again", static () => ClaimDoubledRewards(1001), "");
        AssertChanges("primed guns from the shop", static () => UserItemControl.I.BuyItem(4001), "gold=1200 primedGuns=1");
        // In kestrel=1*4 the stars stand before the asterisk and the level after it. The three
        // levels take 910 gold and 3 alloy.
        AssertChanges("three levels of the ship", static () => PlayerShipControl.I.UpLevelShip(KestrelShipId, 3),
            "gold=290 alloy=7 kestrel=1*4 health=10392 attack=1079 power=2171 A_Ship_Level_Count=3");
        AssertChanges("a fourth that is too dear", static () => PlayerShipControl.I.UpLevelShip(KestrelShipId, 1), "");

        AssertChanges("Tuesday", () => player.CloseAndRestart(OneDay), "A_DailyLoginGame=2 loginDay=2 midnight=4.3.-00h morning=4.3.-04h bestBox=0");
        // The mission's diamonds and alloy were claimed on Monday, so the better result adds just
        // the seals. P_M1Count rises with repeated wins too.
        AssertChanges("the third star", static () => WinAndClaimDoubledRewards(1001, stars: 3), "P_M1Count=2 seal=2");
        AssertChanges("a level for a film", static () => PlayerShipControl.I.UpLevelShipByAD(KestrelShipId),
            "kestrel=1*5 shipFilms=0 health=10532 attack=1123 power=2230 A_Ship_Level_Count=4 A_Ship_Level_5=1 A_Ship_Level_1_5=1");
        AssertChanges("the second mission", static () => WinAndClaimDoubledRewards(1002, stars: 3),
            "P_M1Count=3 diamond=160 kestrelPlans=10 seal=4 slots=11 health=10732 attack=1143 power=2271");

        // The video level used on Tuesday is back. On Tuesday itself shipFilms was not named,
        // because an unused one does not add up.
        AssertChanges("Wednesday", () => player.CloseAndRestart(OneDay), "A_DailyLoginGame=3 loginDay=3 shipFilms=1 midnight=5.3.-00h morning=5.3.-04h");
        AssertChanges("the third mission, which finds a gun, and the film another one", static () => WinAndClaimDoubledRewards(1003, stars: 3),
            "P_M1Count=4 diamond=190 seal=6 pieces=2 slots=111 health=11132 power=2312");
        AssertChanges("the gun in its slot", static () => EquipmentControl.I.WearEquipment(EquipmentControl.I.GetSortedLstByPart(1)[0]),
            "worn=1 A_Equipment_Equip=1 attack=1179 power=2349");
        AssertChanges("two crates, each with another one", static () => ReceiveItem(10021, 2), "gold=1290 pieces=4");
        AssertChanges("parts from a few battles", static () => ReceiveItem(2003, 20), "parts=20");
        // Each digit of slots is the level of one open slot, with slot 0 on the left, so 111
        // becomes 311.
        AssertChanges("two levels of the gun's slot", static () => RaiseSlot(0, 2),
            "gold=1214 parts=18 slots=311 attack=1186 power=2356 A_Solt_UpLevel_Count=2 A_Solt_UpLevel_1=3");
        AssertChanges("gold for a week of battles", static () => ReceiveItem(1001, 5000), "gold=6214");

        // Five days pass but loginDay rises by one: it counts days with a login, not days since
        // the start.
        AssertChanges("Monday, 9 March: the first goal was reached", () => player.CloseAndRestart(5 * OneDay),
            "diamond=195 A_DailyLoginGame=4 loginDay=4 midnight=10.3.-00h morning=10.3.-04h week=16.3.-04h");
        AssertChanges("the fourth mission, which brings the military", static () => WinAndClaimDoubledRewards(1004, stars: 3),
            "P_M1Count=5 diamond=225 kestrelPlans=20 seal=8 slots=3111 health=11632 attack=1236 power=2459");
        AssertChanges("the fifth mission", static () => WinAndClaimDoubledRewards(1005, stars: 3),
            "P_M1Count=6 diamond=255 core=2 seal=10 slots=31111 health=12032 power=2500");
        // The table row for the second star has the ship's id plus 100, here 50102. The star takes
        // 20 plans and one core.
        AssertChanges("a second star for the ship", static () => PlayerShipControl.I.UpStarShip(PlayerShipDictionary.GetParam(KestrelShipId + 100)!),
            "kestrelPlans=0 core=1 kestrel=2*5 health=12573 attack=1290 power=2613 A_Ship_Star_Count=1 A_Ship_Star_2=1 A_Ship_Star_1_2=1");
        AssertChanges("the sixth mission, which brings a wingman", static () => WinAndClaimDoubledRewards(1006, stars: 3),
            "P_M1Count=7 diamond=285 seal=12 bobbin=1*1 bobbinPieces=10 slots=311111 health=13173 attack=1354 power=2751");
        AssertChanges("four levels of the wingman", static () => WingmanControl.I.UpLevel(BobbinWingmanId, 4),
            "gold=6058 bobbin=1*5 health=13240 attack=1381 power=2786 A_WingmanLevel_Count=4 A_WingmanLevel_5=1 A_WingmanLevel_1_5=1");
        AssertChanges("the same wingman again, who comes as pieces", static () => ReceiveItem(70001, 1), "bobbinPieces=20");
        AssertChanges("a second star for the wingman", static () => WingmanControl.I.UpStar(BobbinWingmanId),
            "bobbinPieces=0 core=0 bobbin=2*5 health=13384 attack=1399 power=2831",
            "A_WingmanStar_Count=1 A_Wingman_Star_2=1 A_Wingman_Star_1_2=1 A_Wingman_Star_1_Count=1");

        // 600 frames make ten seconds at 60 frames a second. The rest pays 3360 gold, the same as
        // the ten-day leap further down.
        AssertChanges("ten seconds at home, in which the military begins to count, and a rest has paid", () => player.Game.RunFrames(600),
            "gold=9418 A_GetIdleReward=1");

        // Sets the first player's totals aside and compares the second one with a fresh start, so
        // that only the later clock times differ.
        var hers = totals;
        totals = beginning;
        AssertChanges("her brother's first start", () => player.CloseAndRestart(user: "2"),
            "midnight=10.3.-00h morning=10.3.-04h week=16.3.-04h bestBox=10.3.-08h");
        AssertChanges("and his first mission", static () => WinAndClaimDoubledRewards(1001, stars: 1), "P_M1Count=1 alloy=10 slots=1 attack=1040 power=2091");
        // Must come before her return, or her progress would be compared with her brother's
        // totals.
        totals = hers;
        AssertChanges("she is back and finds everything, and what two more goals bring", () => player.CloseAndRestart(user: ""), "diamond=290 kestrelPlans=1");

        AssertChanges("Tuesday, 10 March", () => player.CloseAndRestart(OneDay), "A_DailyLoginGame=5 loginDay=5 feats=31 midnight=11.3.-00h morning=11.3.-04h");
        AssertChanges("the seventh mission, which brings a pilot", static () => WinAndClaimDoubledRewards(1007, stars: 3),
            "P_M1Count=8 diamond=320 seal=14 wick=1*1 wickBadges=10 slots=3111111 health=13984 attack=1499 power=3003 A_PilotCount=1 A_PilotCount1=1");
        AssertChanges("the reward for the first pilot", static () => PilotControl.I.ClaimMission(101), "notes=2 diamond=330");
        AssertChanges("the pilot's lessons", static () => PilotControl.I.UpLevelPilotNew(WickPilotId, 2),
            "notes=0 wick=1*4 health=14033 attack=1504 power=3014 A_Pilot_Level_Count=3");
        AssertChanges("three promotions", static () => Repeat(3, () => MilitaryControl.I.TryUpgrade()),
            "feats=30 rank=4 health=14111 attack=1513 power=3031 A_MilitaryRank=4");

        // With the clock set back, only the goal pays. No login is counted and the reset times
        // stay, and the next step shows that returning to the same day pays nothing either.
        AssertChanges("the clock is two days slow, and the first pilot was a goal", () => player.CloseAndRestart(-2 * OneDay), "diamond=335");
        AssertChanges("and right again", () => player.CloseAndRestart(2 * OneDay), "");
        // One login is counted for the whole leap. loginDay stays at 5 here and rises at the next
        // start.
        AssertChanges("it leaps ten days ahead", () => LeapAhead(10 * OneDay),
            "gold=12778 A_GetIdleReward=2 A_DailyLoginGame=6 feats=375 midnight=21.3.-00h morning=21.3.-04h week=23.3.-04h");

        // Items 61101 to 61108, one of each, raise the pieces from 4 to 12.
        AssertChanges("every piece of two suits", static () => Repeat(8, part => ReceiveItem(61101 + part, 1)), "pieces=12");
        // The step is measured from the current game time, so the clock lands on 31 March at 10:00
        // however long the steps before took.
        AssertChanges("Tuesday, 31 March: the suits are in the collection, and 13 missions of the first week are paid with three boxes",
            () => player.CloseAndRestart(FirstMonday + 29 * OneDay - Time.UtcNow),
            "diamond=390 primedGuns=5 spareCharge=5 repairFoam=1 A_DailyLoginGame=7 loginDay=6 feats=756",
            "midnight=1.4.-00h morning=1.4.-04h week=6.4.-04h health=14161 attack=1518 power=3041");
        // Covers missions 1008 to 1010.
        AssertChanges("the rest of the chapter, which ends with another ship",
            static () => Repeat(3, mission => WinAndClaimDoubledRewards(1008 + mission, stars: 3)),
            "P_M1Count=11 diamond=480 seal=20 bobbinPieces=10 wickBadges=20 lamplighter=1*1 lamplighterPlans=10",
            "slots=31111111 health=16386 attack=1673 power=3477");
        AssertChanges("that ship again, which comes as plans", static () => ReceiveItem(60001, 1), "lamplighterPlans=20");
        AssertChanges("another start, with the goals of the chapter's end", () => player.CloseAndRestart(), "diamond=485 bobbinPieces=11");
        // Checked after all steps, with one line for each step that differed.
        Assert.True(differences.Count == 0, string.Join('\n', differences));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// Records the win and its stars without flying. With 2 stars, conditions 1 and 2 are met and
    /// the third stays open.
    /// </summary>
    private static void WinMission(int missionId, int stars)
    {
        var mission = MissionDictionary.GetParam(missionId)!;
        PlayDataManager.Instance.SetMissionPass(mission);
        PlayDataManager.Instance.SetMissionStarInfo(mission, Enumerable.Range(1, stars).Select(static condition => (condition, 1)));
    }

    /// <summary>Takes the mission's reward, doubled by a video.</summary>
    private static void ClaimDoubledRewards(int missionId)
    {
        // The basic reward is fetched first, then the video's share is added, and ObtainSaveData
        // pays both into the player's account.
        PlayDataManager.Instance.GetMissionFinishReward(missionId);
        PlayDataManager.Instance.DoubleRewards(missionId);
        TempDataManager.Instance.ObtainSaveData();
    }

    private static void WinAndClaimDoubledRewards(int missionId, int stars)
    {
        WinMission(missionId, stars);
        ClaimDoubledRewards(missionId);
    }

    /// <summary>
    /// Hands over items the way the game does. What still waits after ShowRewardsUI is paid by
    /// ObtainSaveData in AssertChanges.
    /// </summary>
    private static void ReceiveItem(int item, int count)
    {
        TempDataManager.Instance.AddTempPackages(new UserItemData(item, count));
        TempDataManager.Instance.ShowRewardsUI(ItemWayInfo.Default);
    }

    private static void RaiseSlot(int slot, int levels) => Repeat(levels, _ =>
    {
        // The cost is read anew for each level, and a level that cannot be paid is not raised.
        if (UserItemControl.I.TryUseItem(ItemWayInfo.Default, ShipSlotControl.I.GetSlotInfoByIndex(slot)!.consume, showLack: true))
            ShipSlotControl.I.UpLevel(slot);
    });

    private static void Repeat(int count, Action<int> act)
    {
        for (var i = 0; i < count; i++)
            act(i);
    }

    private static void Repeat(int count, Action act) => Repeat(count, _ => act());

    /// <summary>Moves the clock ahead while the game runs, as if the player had changed the date in the system's settings.</summary>
    private void LeapAhead(TimeSpan by)
    {
        // The clock moves before the game loses and regains focus, so the game meets the new date
        // when it comes back. The 70 frames give it a little over a second to react.
        Runtime.Current.Device.UtcNow += by;
        player.Game.RunFrames(1, new InputEvent(InputKind.Focus));
        player.Game.RunFrames(70, new InputEvent(InputKind.Focus, IsOn: true));
    }

    /// <summary>
    /// Changes are written as name=value, separated by spaces, and may be spread over several
    /// arguments to keep lines short.
    /// </summary>
    private void AssertChanges(string what, Action happens, params string[] changes)
    {
        // Removes those rewards for time away that depend on chance.
        MissionDictionary.GetParamList().ForEach(static mission => mission.idleRandomReward = "");
        happens();
        // Pays out what the step left waiting, so that it counts for this step and not for the
        // next.
        TempDataManager.Instance.ObtainSaveData();
        var before = totals;
        // Replaced even when the step fails, so one wrong number is not reported again by the
        // steps that follow.
        totals = PlayerTotals.CountAll();
        var expected = string.Join(' ', changes).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Looks at the names of both counts, so a total that is gone is found as well and shown as
        // 0.
        var found = totals.Keys.Union(before.Keys).Where(name => totals.GetValueOrDefault(name) != before.GetValueOrDefault(name))
            .Select(name => $"{name}={totals.GetValueOrDefault(name, "0")}").ToArray();
        // Compared as sets, so the order of the names does not matter. If gold=1200 was expected
        // and gold=1300 found, the message names 1300 in place of 1200.
        if (!found.ToHashSet().SetEquals(expected))
            differences.Add($"After {what} there is {string.Join(' ', found.Except(expected))} in place of {string.Join(' ', expected.Except(found))}.");
    }
}
