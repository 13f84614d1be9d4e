/*
 * Plays the ship race, in which the player collects points against bots for a prize, from its
 * unlocking to the payment and the next race. ReachSecondChapter opens the first race, WinPoints
 * sends the points of won missions, and PassMinutes lets time go by for the bots without moving
 * the clock. Longer waits, for the next race or for the end of one, use CloseAndRestart with a
 * time span. The last test checks the bots' progress by itself, without a race.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class RaceTests : IDisposable
{
    /// <summary>
    /// The mission that the game names as the last one once 1001 to 1010 are passed.
    /// </summary>
    private const int RaceUnlockMissionId = 2001;
    private const int NewMissionPoints = 10;
    private const int RepeatedMissionPoints = 3;
    /// <summary>
    /// Holds the time in seconds up to which the race has been calculated. PassMinutes moves it
    /// back.
    /// </summary>
    private const string LastCalculationKey = "sr_Cal";

    private readonly PlayerRun player = new();

    private static RaceShipControl RaceShipControl => RaceShipControl.I;

    /// <summary>
    /// The player's own entry comes first in the list, and the bots follow.
    /// </summary>
    private static BotInfo_SR OwnEntry => RaceShipControl.GetBotInfo()[0];

    private static string HomeBadgeText
        => WindowActions.FindWindow<UserStateUI>()!.Get("btn_vipEnterItem").Transform.Find("Enter/Badge")!.GetComponent<KitBadge>()!.Content;

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Fact]
    public void TheRaceWinnerIsPaidAndMustWaitForTheNextRace()
    {
        Assert.Equal(ShipRaceState.WaitOpen, RaceShipControl.GetState());
        ReachSecondChapter();
        Assert.Equal((ShipRaceState.Join, 1, 0), (RaceShipControl.GetState(), RaceShipControl.GetPlayTime(), OwnEntry.point));
        // 9 * 10 = 90 points, one win short of the 100 that end the race. No minutes pass, so the
        // bots get no time to catch up.
        WinPoints(NewMissionPoints, times: 9, minutes: 0);

        // When the player leaves the game and starts it again, the racers must stay where they are.
        var places = RaceShipControl.GetBotInfo().Select(static racer => (racer.id, racer.point)).ToArray();
        player.CloseAndRestart();
        Assert.Equal(places, RaceShipControl.GetBotInfo().Select(static racer => (racer.id, racer.point)));

        Assert.Equal("", HomeBadgeText);
        WinPoints(NewMissionPoints, times: 1, minutes: 0);
        Assert.Equal((100, 1, "1"), (OwnEntry.point, OwnEntry.Rank, HomeBadgeText));
        // The player may already hold diamonds, so only the difference is compared with the prize
        // of 100.
        var held = UserItemControl.I.GetItemNum(Diamonds);
        Game.PressEntryInGroup("btn_vipEnterItem", "ShipRaceShow");
        Game.Press<ShipRaceSettleUI>("btnlingqu");
        Assert.Equal(
            (100, ShipRaceState.WaitOpen, 2, ""),
            (UserItemControl.I.GetItemNum(Diamonds) - held, RaceShipControl.GetState(), RaceShipControl.GetPlayTime(), HomeBadgeText));
        // The prize has been taken, so asking for it again must not open the window a second time.
        RaceShipControl.GetReward(1);
        Assert.Null(WindowActions.FindWindow<ShipRaceSettleUI>());

        // After 19 hours the next race is still closed, and after 2 more, 21 in all, it is open.
        // It starts with no points and no rank.
        player.CloseAndRestart(TimeSpan.FromHours(19));
        Assert.Equal(ShipRaceState.WaitOpen, RaceShipControl.GetState());
        player.CloseAndRestart(TimeSpan.FromHours(2));
        Assert.Equal((ShipRaceState.Join, 2, 0, 0), (RaceShipControl.GetState(), RaceShipControl.GetPlayTime(), OwnEntry.point, OwnEntry.Rank));
    }

    [Fact]
    public void AnUnfinishedRaceExpiresWithoutAPrize()
    {
        ReachSecondChapter();
        WinPoints(NewMissionPoints, times: 5, minutes: 0);
        // Switches the event of the first week off, because it would now pay the rewards that are left of it.
        PlayDataControl.I.SetData(StrConst.SevenDaySignShow, 0);
        player.CloseAndRestart(TimeSpan.FromDays(30));
        // The count of races has gone up to 2 although this one was never finished, so it is over
        // and the player waits for the next.
        Assert.Equal((ShipRaceState.WaitOpen, 2, 0), (RaceShipControl.GetState(), RaceShipControl.GetPlayTime(), OwnEntry.point));
        // The season of the pass has also ended meanwhile, but it doesn't pay diamonds.
        Assert.DoesNotContain(TempDataManager.Instance.GetMyTempPackages(), static package => package.mItemID == Diamonds);
    }

    [Fact]
    public void TheRaceLeadsToTheNextMission()
    {
        ReachSecondChapter();
        Game.PressEntryInGroup("btn_vipEnterItem", "ShipRaceShow");
        Game.Press<RaceShipUI>("BtnChallenge");
        // The window doesn't open at once, so frames must run until it is there.
        Game.RunUntil(static () => WindowActions.FindWindow<FightPrepareUI>() is not null);
        Assert.Equal(PlayDataManager.Instance.GetNextMissionID(), HomeDataCenter.CurMission?.id);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheRaceMentionsNewMissionsOnlyIfAnyAreLeft(bool isAllWon)
    {
        ReachSecondChapter();
        if (isAllWon)
            MissionDictionary.GetParamList().ForEach(PlayDataManager.Instance.SetMissionPass);
        Game.PressEntryInGroup("btn_vipEnterItem", "ShipRaceShow");
        Game.RunUntil(static () => WindowActions.FindWindow<RaceShipUI>() is not null);
        var window = WindowActions.FindWindow<RaceShipUI>()!;
        Assert.Equal(!isAllWon, window.Get<Text>("TipText").Content.Contains("new mission"));
    }

    /// <summary>
    /// The columns are the points for a win, the wins in a race, the minutes before each win, the
    /// wins in a day and the last place with a prize. A race needs 100 points: 10 * 10 = 100 or 34
    /// * 3 = 102.
    /// </summary>
    [Theory]
    // The first two races are flown in one go, the last one with three new missions a day.
    [InlineData(NewMissionPoints, 10, 10, 10, 2)]
    [InlineData(RepeatedMissionPoints, 34, 3, 34, 2)]
    [InlineData(NewMissionPoints, 10, 4, 3, 3)]
    public void TenNewMissionsOrThirtyFourKnownOnesBringAPrize(int points, int times, int minutes, int aDay, int lastPlace)
    {
        ReachSecondChapter();
        var places = new List<int>();
        for (var race = 0; race < 30; race++)
        {
            // With 10 wins at 3 a day, left goes 10, 7, 4, 1, so the race takes four days. After
            // the last win the loop ends at once, so the bots get no further time.
            for (var left = times; left > 0; left -= aDay)
            {
                WinPoints(points, Math.Min(left, aDay), minutes);
                if (left <= aDay)
                    break;
                // WinPoints has already used some minutes of the day, so only the rest passes
                // here: 1440 - 3 * 4 = 1428. CalPass then moves the bots by this time.
                PassMinutes((24 * 60) - (aDay * minutes));
                RaceShipControl.CalPass(isOnline: true);
            }

            places.Add(OwnEntry.Rank);
            // The finished race is settled and paid first. Removing the countdown skips the wait,
            // so the second check can open the next race right away.
            RaceShipControl.CheckNewCanActiveRace();
            RaceShipControl.GetReward(OwnEntry.Rank);
            CountdownControl.I.RemoveCDData(RaceShipControl.ShipRace_CanOpen);
            RaceShipControl.CheckNewCanActiveRace();
        }

        // In a few races, other racers are quicker.
        Assert.InRange(places.Count(place => place >= 1 && place <= lastPlace), places.Count - 6, places.Count);
        Assert.Contains(1, places);
        Assert.Contains(lastPlace, places);
    }

    /// <summary>
    /// A bot is held at 45 when the player has 47. From 20 points it gains at most 25 even in 1000
    /// minutes, and from 60 it falls back by 15. Below that limit the gain depends on chance, so
    /// the first row allows a range, and no time brings no gain.
    /// </summary>
    [Theory]
    // The minutes that pass, the points of the bot and of the player, and the least and the most that the bot may gain.
    [InlineData(25, 0, 47, 2, 6)]
    [InlineData(1000, 20, 47, 25, 25)]
    [InlineData(10, 60, 47, -15, -15)]
    [InlineData(0, 0, 47, 0, 0)]
    public void BotsStayWithinReachOfThePlayer(int minutes, int point, int playerPoint, int least, int most)
    {
        int[] limits = [5, 5, 5, 5, 5, 5, 5, 5, 5, 5];
        Assert.InRange(RaceBotProgress.CalculateGain(minutes, [10, 1, 5000, 2, 5000], point, playerPoint, limits), least, most);
        // With 0 as the first number, time brings nothing, but a bot that is too far ahead still
        // falls back: Math.Min(0, 45 - 60) = -15.
        Assert.Equal(Math.Min(0, 45 - point), RaceBotProgress.CalculateGain(minutes, [0, 1, 10_000], point, playerPoint, limits));
    }

    /// <summary>
    /// Moves the time of the last calculation back, so the next one finds that many minutes to make
    /// up for. The clock and the other countdowns stay as they are.
    /// </summary>
    private static void PassMinutes(int minutes) => PlayDataControl.I.AddData(LastCalculationKey, -60 * minutes);

    private static void WinPoints(int points, int times, int minutes)
    {
        for (var i = 0; i < times; i++)
        {
            // The time passes before the win, so the bots' progress during the mission counts when
            // the points arrive.
            PassMinutes(minutes);
            MsgDispatcher.SendMessage(MyGlobalEventType.AddRacePlayPoint, points);
        }
    }

    private void ReachSecondChapter()
    {
        for (var mission = 1001; mission <= 1010; mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        Assert.Equal(RaceUnlockMissionId, PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal));
        // The race doesn't open with the last mission alone; the tests find it open after this
        // restart.
        player.CloseAndRestart();
    }
}
