/*
 * Checks when reminders are handed to the platform and how launch parameters are read back.
 * Reminders are written into the configuration tables, then NotifyControl is initialised and told
 * to save, and the recorded platform calls show what was scheduled or cleared. The calls are
 * compared as text, so the order and spelling of the JSON fields matter.
 */
using Proj_pavik;
using Proj_pavik.Notify;

namespace Pavik.Game.Tests;

public sealed class NotificationTests : IDisposable
{
    private readonly GameRun game = new();

    private IEnumerable<string> NotificationCalls
        => game.Platform.Calls.Where(static call => call.StartsWith("gameShowDelayNotify") || call.StartsWith("gameClearLocalNotify"));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("04:30", 1, 12, 0, "2025-03-05 12:00")]
    [InlineData("10:00", 1, 12, 0, "2025-03-06 12:00")]
    [InlineData("10:00", 1, 12, 168, "2025-03-12 12:00")]
    [InlineData("04:30", 1, 12, 144, "2025-03-11 12:00")]
    [InlineData("10:00", 1, 12, 144, null)]
    [InlineData("04:30", 1, 3, 0, "2025-03-05 04:30")]
    [InlineData("23:00", 2, 20, 24, "2025-03-06 20:00")]
    public void RemindersAreScheduledForTheirHourOfTheDay(string saved, int kind, int hour, int wait, string? expected)
    {
        game.Platform.Answers["isDebugVersion"] = false;
        // Shifts the UTC clock by the gap between the wanted and the present local time, so the
        // local time of saving is exact in whatever time zone the test runs.
        Runtime.Current.Device.UtcNow += DateTime.Parse("2025-03-05 " + saved) - Time.LocalNow;
        NotifyControl.I.OnInit();
        AddNotification(7, kind, wait, hour);
        NotifyControl.I.SaveAppNotify();
        // A null expectation still demands a call, but with an unquoted null as start time: a wait
        // of 144 hours saved at 10:00 gives that, while saved at 04:30 it gives 12:00 six days
        // later.
        var time = expected is null ? "null" : $"\"{expected}\"";
        Assert.Equal(
            $$"""gameShowDelayNotify({"notifyId":"7","content":"words","startTimeStr":{{time}},"repeatType":0"""
                + ""","endTimeStr":"","title":"name","imgUrl":null,"mParams":null})""",
            NotificationCalls.Last());
    }

    [Fact]
    public void EachSaveReschedulesAllValidReminders()
    {
        AddNotification(1, kind: 1);
        AddNotification(2, kind: 1, hour: 25);
        AddNotification(3, kind: 3);
        AddNotification(4, kind: 2);
        // Saving before OnInit must not reach the platform.
        NotifyControl.I.SaveAppNotify();
        Assert.Empty(NotificationCalls);
        NotifyControl.I.OnInit();
        NotifyControl.I.SaveAppNotify();
        NotifyControl.I.SaveAppNotify();
        string[] once = ["", "1", "4"];
        // Reduces a clear call to its argument, here empty, and a schedule call to its notifyId,
        // the fourth piece when split at quotes. Reminder 2 with hour 25 and reminder 3 with kind
        // 3 must be missing.
        Assert.Equal(
            ["", .. once, .. once],
            NotificationCalls.Select(static call => call.StartsWith("gameClear") ? call["gameClearLocalNotify(".Length..^1] : call.Split('"')[3]));
        // Of several notices with the same priority, the log names only the first.
        Assert.Equal(2, game.LogLines.Count(static line => line.Contains("进行推送")));
        NotifyControl.I.OnDispose();
        game.Platform.Calls.Clear();
        NotifyControl.I.SaveAppNotify();
        Assert.Empty(NotificationCalls);
    }

    [Fact]
    public void NotificationParametersAreReadFromTheLaunchIntent()
    {
        game.Platform.Answers["getGlobeIntent"] = """{"CM_TYPE":"notify","CM_ACTION":3}""";
        // The number 3 arrives as the text "3", and the absent third value as an empty text.
        Assert.Equal(new NotifyParams("notify", "3", ""), SDKToolManager.Instance.GetNotifyParams());
        game.Platform.Answers["getGlobeIntent"] = null;
        Assert.Equal(new NotifyParams("", "", ""), SDKToolManager.Instance.GetNotifyParams());
    }

    private static void AddNotification(int id, int kind, int wait = 0, int hour = 12)
    {
        ConfigMgr.Instance.dicNotifyItemSetData[1] = new NotifyItemSetDataConfig { id = 1, titleString = "name", contentString = "words" };
        ConfigMgr.Instance.dicAppNotify[id] = new AppNotifyConfig { id = id, classType = kind, waitTime = wait, hourLater = [hour, 0], notifyItemId = [1] };
    }
}
