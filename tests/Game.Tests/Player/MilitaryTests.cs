/*
 * Tests the military ranks: what a promotion costs, what feats are worth, how passing time brings
 * experience and which attributes a rank gives. The constructor builds small tables with two
 * missions and three ranks, then starts the play data and the countdowns as for a new save. Time
 * is simulated by moving the device's clock; PassTimeAndGetExperienceGain also sends the tick
 * message that the countdown would send. Ticks and attributes only count once mission 1001 is
 * passed, so several tests measure before and after SetMissionPass.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class MilitaryTests : IDisposable
{
    private const int ExperienceItemId = 1007;
    private const int MedalItemId = 50;

    private readonly GameRun game = new();

    public MilitaryTests()
    {
        AddRows(STRItemDictionary.Instance, """{"id":1007}""", """{"id":1071}""", """{"id":1072}""", """{"id":1073}""", """{"id":50}""");
        AddRows(ChapterDictionary.Instance, """{"id":1,"Missions":[1001,1002]}""");
        // The addExp of the player's current mission is the experience per minute: 10 for a new
        // player, and 6 once mission 1001 is passed.
        AddRows(MissionDictionary.Instance, """{"id":1001,"NextMissionID":1002,"addExp":10}""", """{"id":1002,"NextMissionID":-1,"addExp":6}""");
        AddRows(JumpUICheckDictionary.Instance, """{"id":39,"EnumCount":38,"LevelLimit":1001}""");
        AddRows(militaryDictionary.Instance,
            """{"id":1,"Exp":100,"AddHP":10,"AddATK":1}""", """{"id":2,"Exp":200,"UpStarItem":[50,3],"AddHP":20,"AddATK":2}""",
            """{"id":3,"Exp":300,"AddHP":30,"AddATK":3,"AddHPPer":1000}""");
        PlayDataManager.Instance.OnInit(null, isNewSave: true);
        CountdownManager.Instance.OnInit(null, isNewSave: true);
    }

    private static MilitaryControl MilitaryControl => MilitaryControl.I;

    private static UserItemControl UserItemControl => UserItemControl.I;

    public void Dispose() => game.Dispose();

    [Fact]
    public void APromotionTakesItsWholePriceOrNothing()
    {
        // Tuple elements are evaluated from left to right, so the level is read before the attempt
        // to raise it. The other tuples here rely on this as well.
        Assert.Equal((1, false, false), (MilitaryControl.GetLevel(), MilitaryControl.CanUpgrade(), MilitaryControl.TryUpgrade()));
        // The first promotion costs 100, so 299 leaves 199, one short of the 200 for the next.
        UserItemControl.OnlyAddItem(ExperienceItemId, 299);
        Assert.Equal(
            (true, true, 2, 199),
            (MilitaryControl.CanUpgrade(), MilitaryControl.TryUpgrade(), MilitaryControl.GetLevel(), MilitaryControl.GetCurExp()));

        // The player's feats would bring the experience that is missing, but they have to be used first.
        UserItemControl.OnlyAddItem(MedalItemId, 3);
        Assert.False(MilitaryControl.CanUpgrade());
        // One such item is worth 150, which makes 349 with the 199 at hand. CanUpgrade counts it,
        // but TryUpgrade refuses and must leave the three medals alone.
        UserItemControl.OnlyAddItem(1071, 1);
        Assert.Equal(
            (349, true, false, 3),
            (MilitaryControl.GetExpWithFeats(), MilitaryControl.CanUpgrade(), MilitaryControl.TryUpgrade(), UserItemControl.GetItemNum(MedalItemId)));
        // Now the experience is really 349; the promotion takes 200 and the medals, and 149
        // remain.
        MilitaryControl.AddExp(MilitaryControl.TryUseFeats(1071, 1));
        Assert.Equal(
            (true, 3, 149, 0),
            (MilitaryControl.TryUpgrade(), MilitaryControl.GetLevel(), MilitaryControl.GetCurExp(), UserItemControl.GetItemNum(MedalItemId)));

        // Rank 3 is the last row, so no amount of experience leads further and nothing is taken.
        UserItemControl.OnlyAddItem(ExperienceItemId, 1000);
        Assert.Equal((false, false, 1149), (MilitaryControl.CanUpgrade(), MilitaryControl.TryUpgrade(), MilitaryControl.GetCurExp()));
    }

    /// <summary>
    /// At 10 points a minute, item 1072 is worth 600, which is one hour, and item 1073 is worth
    /// 2400, which is four. Asking for more than the player has, for a negative count or for an
    /// item that isn't a feat gives 0 and uses up nothing.
    /// </summary>
    [Theory]
    [InlineData(1072, 3, 1800, 0)]
    [InlineData(1073, 2, 4800, 1)]
    [InlineData(1071, 4, 0, 3)]
    [InlineData(1071, -1, 0, 3)]
    [InlineData(MedalItemId, 1, 0, 3)]
    public void FeatsGiveTheExperienceOfTheirTime(int item, int count, int worth, int left)
    {
        UserItemControl.OnlyAddItem(item, 3);
        Assert.Equal((worth, left), (MilitaryControl.TryUseFeats(item, count), UserItemControl.GetItemNum(item)));
        // Both the count and its worth would overflow here and must stop at int.MaxValue. The
        // total is read first, because using the feats removes them.
        UserItemControl.OnlyAddItem(1073, int.MaxValue);
        Assert.Equal((int.MaxValue, int.MaxValue), (MilitaryControl.GetExpWithFeats(), MilitaryControl.TryUseFeats(1073, int.MaxValue)));
    }

    [Fact]
    public void TimeBringsExperienceOnceTheRanksAreUnlocked()
    {
        MilitaryControl.OnInit();
        PlayerPropertiesManager.Instance.Init();
        MilitaryControl.InitAfterLogin();
        Assert.True(CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_MilitaryAddExpTime));
        // Before the mission is passed, ticks bring nothing.
        Assert.Equal((0, 0), (PassTimeAndGetExperienceGain(60), PassTimeAndGetExperienceGain(60)));
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1001)!);

        // The first tick starts the clock; half a point is kept for the next one.
        Assert.Equal([0, 0, 1, 6, 0, 1], new[] { 600, 5, 5, 60, 3, 7 }.Select(PassTimeAndGetExperienceGain));
        // Six times this number of seconds is 2147483652, just too much for an int; the experience
        // must end at the maximum and not turn negative.
        PassTimeAndGetExperienceGain(int.MaxValue / 6 + 1);
        Assert.Equal(int.MaxValue, MilitaryControl.GetCurExp());
    }

    [Fact]
    public void TimeBringsExperienceAgainAfterAClockThatWasAhead()
    {
        const int TenYears = 3650 * 86_400;
        MilitaryControl.OnInit();
        PlayerPropertiesManager.Instance.Init();
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1001)!);
        ServerControl.I.DefaultListener();
        // The first tick only starts the clock, a minute then brings 6, and the jump back brings 0
        // instead of a loss.
        Assert.Equal([0, 6, 0], new[] { TenYears, 60, -TenYears }.Select(PassTimeAndGetExperienceGain));
        // The message carries milliseconds. After it, the first tick starts the clock anew and the
        // second one pays again.
        MsgDispatcher.SendMessage(GlobalEventType.ReceiveServerTime, DateTools.GetCurrentTotalSecond_UTC() * 1000);
        Assert.Equal([0, 6], new[] { 60, 60 }.Select(PassTimeAndGetExperienceGain));
    }

    /// <summary>
    /// An hour at 10 points a minute gives 600, and five seconds are less than one point. Without a
    /// saved time, or with a clock that went back, nothing is gained. Twenty years must give the
    /// exact sum although seconds times 10 exceed an int.
    /// </summary>
    [Theory]
    [InlineData(0, 3600, 0)]
    [InlineData(1, 3600, 600)]
    [InlineData(1, 5, 0)]
    [InlineData(1, -3600, 0)]
    [InlineData(1, 20 * 365 * 86400, 105120000)]
    public void TimeAwayBringsExperienceAtTheLogin(int hasClock, int seconds, int gain)
    {
        var device = Runtime.Current.Device;
        if (hasClock == 1)
            PlayDataControl.I.SetData("MilitaryAddExpTimestamp", unchecked((int)DateTools.GetCurrentTotalSecond_Long()));
        device.UtcNow = device.UtcNow.AddSeconds(seconds);
        MilitaryControl.InitAfterLogin();
        // The second login must add nothing, because the first has already paid for the time away.
        MilitaryControl.InitAfterLogin();
        Assert.Equal(gain, MilitaryControl.GetCurExp());
    }

    [Fact]
    public void ARankGivesAttributesOnceTheRanksAreUnlocked()
    {
        // Level -3 counts as 1, so the promotion below leads to rank 2 with its 20 HP and 2
        // attack.
        PlayDataControl.I.SetData("MiLevel", -3);
        MilitaryControl.OnInit();
        MilitaryControl.InitAfterLogin();
        PlayerPropertiesManager.Instance.Init();
        Assert.Equal(0, PlayerPropertiesManager.Instance.GetAll(force: true).HP);
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1001)!);
        MilitaryControl.RaiseLevel();
        // Without force, the sum is only right if the promotion itself has brought it up to date.
        var sum = PlayerPropertiesManager.Instance.GetAll(force: false);
        Assert.Equal((20, 2), (sum.HP, sum.Attack));

        // Level 1200 is cut to 999, which uses the last row, 3. Its 30 HP become 60, because
        // AddHPPer 1000 adds the same amount again.
        PlayDataControl.I.SetData("MiLevel", 1200);
        MilitaryControl.InitAfterLogin();
        MilitaryControl.RaiseLevel();
        Assert.Equal(
            (999, 3, 60),
            (MilitaryControl.GetLevel(), MilitaryControl.GetCurrentMilitaryId(), PlayerPropertiesManager.Instance.GetAll(force: true).HP));
        Assert.Single(game.Errors);
    }

    /// <summary>
    /// Moves the clock, which stays moved for later calls, and sends one tick. The gain can be read
    /// at once because the message is handled before SendMessage returns.
    /// </summary>
    private static int PassTimeAndGetExperienceGain(int seconds)
    {
        var before = MilitaryControl.GetCurExp();
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddSeconds(seconds);
        MsgDispatcher.SendMessage(MyGlobalEventType.CD_MilitaryAddExpTime);
        return MilitaryControl.GetCurExp() - before;
    }
}
