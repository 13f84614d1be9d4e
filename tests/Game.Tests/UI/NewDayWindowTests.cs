/*
 * The game is started once per test up to the home screen, and its daily limits are then used up
 * by writing to its data stores. ReadWindowOvernight reads a window in the evening, moves the
 * clock while the window stays open, reads it again, and finally reads a freshly opened copy. The
 * fresh copy is the measure: the window left open must show the same texts and button looks. The
 * clock is never set back, so later examples start on the day that earlier ones reached.
 */
using System.Text.RegularExpressions;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests windows that stay open over night: in the morning they must show the new day, though everything was used up in the evening.</summary>
public sealed partial class NewDayWindowTests : IDisposable
{
    /// <summary>
    /// Used after opening a window and again after the clock jump, so that both readings see a
    /// window at rest.
    /// </summary>
    private const int FramesToSettle = 200;
    private const int UsedUpCount = 9;

    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly UIModule module;

    /// <summary>
    /// The platform answers are set before GameStart.Begin, so that the start already meets them.
    /// The module is fetched once the home screen is reached.
    /// </summary>
    public NewDayWindowTests()
    {
        (game.Platform.Answers["isShowVideoStatic"], game.Platform.Answers["getRemoveAdsState"]) = (true, 1);
        GameStart.Begin();
        game.RunUntilHome();
        module = FerroxEntry.GetModule<UIModule>();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void WindowsLeftOpenOvernightShowTheNewDay()
    {
        Type[] windows =
        [
            typeof(ActivityWheelUI), typeof(BossMainUI), typeof(CallOfShipUI), typeof(ChallengeUI),
            typeof(DailyPackUI), typeof(EnergyObtainUI), typeof(EquipUpLevelUI),
            typeof(LuckyDrawUI), typeof(MilitaryRankUI), typeof(ResourceChallengeUI), typeof(SevenDayLoginUI),
            typeof(ShopUI), typeof(StellarBank), typeof(SurPvpMainUI), typeof(VIPUI),
        ];
        AssertWindowsShowNewDay(GetTomorrowMorning, windows);
    }

    [Fact]
    public void WindowsLeftOpenUntilMondayShowTheNewWeek() => AssertWindowsShowNewDay(GetMondayMorning, typeof(SurPvpRewardUI));

    [Fact]
    public void TheBattleBuffOfferIsFreeAgainOnANewDay()
    {
        var (evening, morning, _) = ReadWindowOvernight(GetTomorrowMorning, WindowExamples.GetExamplesFor(typeof(BattleBuffUI))[0]);
        // ReadContent writes a button as its object name and look, so a line starting with "Video:
        // " stands for an active button on the object Video. It must be there in the evening and
        // gone in the morning.
        Assert.Equal((true, false), (evening.Exists(IsForVideo), morning.Exists(IsForVideo)));

        static bool IsForVideo(string shown) => shown.StartsWith("Video: ");
    }

    private void AssertWindowsShowNewDay(Func<DateTime> morning, params Type[] windows)
    {
        Assert.All(windows, window =>
        {
            // Leaves out examples that act on the open window, because most such acts work only once; CallOfShipUI just turns a page.
            var looks = WindowExamples.GetExamplesFor(window)
                .Where(static example => example.AfterOpen is null || example.WindowType == typeof(CallOfShipUI))
                .Select(example => ReadWindowOvernight(morning, example))
                .ToList();
            // The window left open must match one opened anew on the same morning, so no expected
            // texts have to be kept here.
            Assert.All(looks, static look => Assert.Equal(look.Anew, look.Morning));
            // At least one example must change overnight, otherwise the comparison above would
            // pass for a window with no daily content. This also fails if a window has no examples
            // left.
            Assert.Contains(looks, static look => !look.Evening.SequenceEqual(look.Morning));
        });
        Assert.Empty(game.Errors);
    }

    private static DateTime GetTomorrowMorning() => Time.UtcNow.Date.AddDays(1).AddHours(5);

    /// <summary>
    /// Gives the next Monday after today: Sunday (0) gives 0 + 1 = 1 day, Saturday (6) gives 1 + 1
    /// = 2, and Monday (1) gives 6 + 1 = 7, a full week ahead.
    /// </summary>
    private static DateTime GetMondayMorning() => Time.UtcNow.Date.AddDays((7 - (int)Time.UtcNow.DayOfWeek) % 7 + 1).AddHours(5);

    private (List<string> Evening, List<string> Morning, List<string> Anew) ReadWindowOvernight(Func<DateTime> then, WindowExample example)
    {
        module.CloseAllNow();
        example.Prepare();
        // Comes after Prepare, so that the used-up values stand whatever the example has set.
        UseUpDailyLimits();
        var evening = OpenAndRead(example);
        // The morning is worked out here and not by the caller, because the date moves on with
        // each example that is read.
        Runtime.Current.Device.UtcNow = then();
        CountdownControl.I.RefreshTimeScale();
        game.RunFrames(FramesToSettle);
        // Looks up the window that is still open, without opening it again; a window that closed
        // itself overnight would fail here.
        var morning = ReadContent(module.GetUI(example.WindowType.Name)!);
        module.CloseAllNow();
        // The tuple's last part runs after CloseAllNow, so the window is built anew. Prepare and
        // UseUpDailyLimits are not repeated, because that would wipe out the new day's values.
        return (evening, morning, OpenAndRead(example));
    }

    private List<string> OpenAndRead(WindowExample example)
    {
        game.RunFrames(2);
        var window = example.Open()!;
        // The window object is returned before its content exists, so AfterOpen and the reading
        // have to wait for isInstance.
        game.RunUntil(() => window.isInstance);
        example.AfterOpen?.Invoke(window);
        game.RunFrames(FramesToSettle);
        return ReadContent(window);
    }

    private static void UseUpDailyLimits()
    {
        // A row with a positive TimerKeyNum counts what is left, so it is used up at 0. Otherwise
        // it counts uses and gets 9: a TimerKeyNum of 3 stores 0, and one of 0 stores 9.
        foreach (var row in TimerResetDictionary.GetParamList().Where(static row => row.isActive))
            DailyDataControl.I.SetData(row.TimerKey, row.TimerKeyNum > 0 ? 0 : UsedUpCount);
        string[] leftovers =
        [
            StrConst.D_ADGoldTimes, StrConst.DailyEnergyObtainCount, StrConst.DailyFuelObtainCount, StrConst.PPObtainState,
            StrConst.EquipLevelUpADCount, MyGlobalEventType.CD_BattleBuffFreeTime,
        ];
        // Written after the table rows, so 0 wins where a key is in both.
        foreach (var left in leftovers)
            DailyDataControl.I.SetData(left, 0);
        foreach (var mode in (BattleMode[])[BattleMode.RS_Gold, BattleMode.RS_Maze, BattleMode.RS_Equip])
            DailyDataControl.I.SetData(StrConst.DailyRSChallengeCount + (int)mode, UsedUpCount);
        foreach (var step in DailyPackControl.I.videoStepIds)
            DailyPackControl.I.ReceiveStepRwd(step);
        foreach (var pack in CallOfShipActPackDictionary.GetParamList())
            CallOfShipActControl.I.SetPackCount(pack.id, UsedUpCount);
        PlayDataControl.I.SetData(StrConst.MilitaryRankGetExpCount, 0);
        // Login days count from 1 and the current day is included: on day 2, days 1 and 2 are
        // marked as claimed.
        for (var day = 1; day <= SevenDayLoginControl.I.GetFirstLoginDay(); day++)
            PlayDataControl.I.SetData(StrConst.NewSevenLoginReward + day, (int)RewardState.Claimed);
    }

    // All texts of the window, without times of day, because these go on changing.
    private static List<string> ReadContent(BaseUI window) =>
    [
        .. GetActiveComponents<Text>(window).Select(static text => TimeOfDayRegex().Replace(text.Content, "")),
        .. GetActiveComponents<KitButton>(window).Select(static button => $"{button.SceneObject.Name}: {button.Look}"),
    ];

    /// <summary>
    /// Hidden parts are left out, since a window may keep them with old content that the player
    /// does not see.
    /// </summary>
    private static IEnumerable<T> GetActiveComponents<T>(BaseUI window) where T : Component
        => window.gameObject.GetComponentsInChildren<T>().Where(static part => part.SceneObject.ActiveInHierarchy);

    /// <summary>
    /// Matches both short and long times: "05:00" and "23:59:59" are cut out whole, while the words
    /// around them stay.
    /// </summary>
    [GeneratedRegex(@"\d+:\d+(:\d+)?")]
    private static partial Regex TimeOfDayRegex();
}
