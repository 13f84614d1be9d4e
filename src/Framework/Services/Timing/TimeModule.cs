namespace Ferrox;

/// <summary>Runs timers of three kinds. Loop timers and engine timers add up the time of the frames, and clock timers follow the module clock.</summary>
/// <remarks>
/// The module clock is the device's local time since <see cref="DefaultStartTime"/>, which equals Unix time only at UTC+8.
/// All kinds share their ids, which count up from 1.
/// </remarks>
public sealed class TimeModule : FerroxModule
{
    /// <summary>The date and time at which the framework's timestamps are 0. It has no time zone.</summary>
    public static readonly DateTime DefaultStartTime = new(1970, 1, 1, 8, 0, 0);

    private const int NoTimerId = -1;
    private static DateTime moduleStartTime = DefaultStartTime;

    private TimerList<LoopTimer> loopTimers = new();
    private EngineTimers engineTimers = new();
    private ClockTimers clockTimers = new();
    private int lastTimerId;
    private double serverOffsetMs;
    private bool serverTimeSet;
    private bool timersRunning = true;

    public override int Priority => ModulePriority.TimeModule;

    /// <summary>The real milliseconds from the start of the program to the last update.</summary>
    public double RealtimeSinceStartup { get; private set; }

    private static TimeSpan LocalTimeSinceEpoch => Time.LocalNow - moduleStartTime;

    public override void Init(object[] args)
    {
        moduleStartTime = DefaultStartTime;
        ResetTimers();
        FinishInit();
    }

    public override void Start()
    {
        Unsubscribe();
        MsgDispatcher.AddEventListener(GlobalEventType.NewGamePause, OnGamePause);
        MsgDispatcher.AddEventListener(GlobalEventType.GameFocus, OnGameFocus);
        timersRunning = FerroxBehaviour.GetInstance().HasFocus;
    }

    public override void Update(float elapsed, float realElapsed)
    {
        RealtimeSinceStartup = Time.RealMilliseconds;
        clockTimers.Run(GetNowTime());
        loopTimers.BeginFrame();
        engineTimers.BeginFrame();
        if (!timersRunning)
            return;
        RunLoopTimers(elapsed, realElapsed);
        engineTimers.Run(elapsed, realElapsed);
    }

    public override void Shutdown()
    {
        Unsubscribe();
        ResetTimers();
        IsInitialized = false;
    }

    /// <param name="useGamePause">Whether to call back early, with the time so far, when the game is paused.</param>
    /// <param name="useTimeScale">Whether the timer counts scaled time. Otherwise it counts real time.</param>
    /// <param name="start">Whether the timer starts immediately. Otherwise it waits for <see cref="PlayLoopTimer"/>.</param>
    /// <param name="callback">Gets the seconds since its last call.</param>
    /// <returns>The timer's id.</returns>
    public int AddLoopTimer(float step, bool useGamePause, bool useTimeScale, bool start, Action<float> callback)
    {
        CLog.Log("当前循环计时器个数：" + loopTimers.RunningTimers.Count);
        loopTimers.Add(new LoopTimer(++lastTimerId, step, useTimeScale, callback) { UseGamePause = useGamePause, IsPaused = !start });
        return lastTimerId;
    }

    /// <inheritdoc cref="AddLoopTimer(float, bool, bool, bool, Action{float})"/>
    public int AddLoopTimer(int step, bool useGamePause, Action<int> callback, bool start, bool useTimeScale)
        => AddLoopTimer(step, useGamePause, useTimeScale, start, seconds => callback((int)seconds));

    /// <inheritdoc cref="AddLoopTimer(float, bool, bool, bool, Action{float})"/>
    public int AddLoopTimer(int step, Action<int> callback, bool start, bool useTimeScale)
        => AddLoopTimer(step, useGamePause: false, callback, start, useTimeScale);

    /// <param name="callback">Called immediately with the whole seconds of the current step.</param>
    public void PauseLoopTimer(int id, Action<int>? callback = null)
    {
        if (FindLoopTimer(id, "PauseLoopTimer") is not { } timer)
            return;
        timer.IsPaused = true;
        callback?.Invoke((int)timer.StepElapsed);
    }

    public void PlayLoopTimer(int id)
    {
        if (FindLoopTimer(id, "PlayLoopTimer错误") is { } timer)
            timer.IsPaused = false;
    }

    public void ResetLoopTimer(int id, bool resetTotal) => FindLoopTimer(id, "ResetLoopTimer")?.Reset(resetTotal);

    /// <summary>All whole seconds that the timer has counted.</summary>
    public int GetLoopTimerValue(int id) => (int)(FindLoopTimer(id, "GetLoopTimerValue")?.TotalTime ?? 0);

    /// <inheritdoc cref="PauseLoopTimer"/>
    public void RemoveLoopTimer(int id, Action<int>? callback = null)
    {
        if (!loopTimers.Remove(id))
            WarnTimerMissing(id, "RemoveLoopTimer");
        if (loopTimers.Find(id) is { } timer)
            callback?.Invoke((int)timer.StepElapsed);
    }

    /// <summary>Calls back once, after this many seconds.</summary>
    /// <param name="progress">Called in each frame with the seconds that have passed.</param>
    /// <returns>The timer's id.</returns>
    public int AddEngineTimer(float interval, bool useTimeScale, Action? elapsed, Action<float>? progress = null, Action? everySecond = null)
    {
        var id = ++lastTimerId;
        var companion = everySecond is null ? null : new EngineTimer(id, 1, useTimeScale, repeat: true, everySecond);
        engineTimers.OneShotTimers.Add(new EngineTimer(id, interval, useTimeScale, repeat: false, elapsed, progress, companion));
        if (companion is not null)
            engineTimers.SecondTimers.Add(companion);
        return id;
    }

    public int AddEngineEverySecondTimer(bool useTimeScale, Action callback) => AddRepeatingTimer(engineTimers.SecondTimers, 1, useTimeScale, callback);

    public int AddEngineEveryMinuteTimer(bool useTimeScale, Action callback) => AddRepeatingTimer(engineTimers.MinuteTimers, 60, useTimeScale, callback);

    public void RemoveEngineTimer(int id) => engineTimers.Remove(id);

    /// <param name="every">Called every second with the seconds that are left.</param>
    /// <returns>The timer's id, or -1 without a handler for the end.</returns>
    public int SetCountDown(int seconds, CompleteHandler? complete, EveryHandle? every = null)
        => SetDeadLineMs(GetNowTime() + seconds * 1000.0, complete, every);

    /// <param name="every">Called in each frame with the milliseconds that are left.</param>
    /// <inheritdoc cref="SetCountDown"/>
    public int SetCountDownByMillisecond(int milliseconds, CompleteHandler? complete, EveryHandle? every = null)
        => AddDeadlineTimer(GetNowTime() + milliseconds, complete, every, clockTimers.MillisecondTimers);

    /// <summary>Calls back at a certain time on the module clock.</summary>
    /// <inheritdoc cref="SetCountDown"/>
    public int SetDeadLine(int seconds, CompleteHandler? complete, EveryHandle? every = null)
        => SetDeadLineMs(seconds * 1000.0, complete, every);

    /// <inheritdoc cref="SetDeadLine"/>
    public int SetDeadLineMs(double milliseconds, CompleteHandler? complete, EveryHandle? every = null)
        => AddDeadlineTimer(milliseconds, complete, every, clockTimers.SecondTimers);

    /// <inheritdoc cref="SetDeadLine"/>
    public int SetDeadLineStr(string seconds, CompleteHandler? complete, EveryHandle? every = null)
        => SetDeadLineMs(double.Parse(seconds) * 1000, complete, every);

    /// <returns>The timer's id, or -1 without a handler.</returns>
    public int SetEverySecond(EveryHandle? handle, int seconds) => AddRepeatingClockTimer(handle, seconds, clockTimers.SecondTimers);

    /// <inheritdoc cref="SetEverySecond"/>
    public int SetEveryMinute(EveryHandle? handle, int minutes)
    {
        if (clockTimers.MinuteTimers.IsEmpty)
            clockTimers.MinuteTimers.SetLastTickTime(GetNowTime());
        return AddRepeatingClockTimer(handle, minutes, clockTimers.MinuteTimers);
    }

    /// <inheritdoc cref="SetEverySecond"/>
    public int SetEveryMilliSecond(EveryHandle? handle, int milliseconds) => AddRepeatingClockTimer(handle, milliseconds, clockTimers.MillisecondTimers);

    /// <summary>Ends a clock timer at once.</summary>
    public void RemoveTime(int id) => clockTimers.Remove(id);

    /// <summary>The time on the module clock in milliseconds.</summary>
    public double GetNowTime() => LocalTimeSinceEpoch.TotalMilliseconds + serverOffsetMs;

    /// <summary>The time on the device's own clock in whole seconds, even if the module clock shows the server's time.</summary>
    public int GetNowTimeInt() => (int)GetNowTimeLong();

    /// <inheritdoc cref="GetNowTimeInt"/>
    public long GetNowTimeLong() => (long)LocalTimeSinceEpoch.TotalSeconds;

    /// <summary>Sets the module clock to the server's time.</summary>
    public void SetServerTime(double seconds)
    {
        if (!serverTimeSet)
            clockTimers.SecondTimers.SetLastTickTime(0);
        serverTimeSet = true;
        serverOffsetMs = seconds * 1000 - LocalTimeSinceEpoch.TotalMilliseconds;
    }

    /// <summary>The next midnight, in seconds on the device's clock.</summary>
    public static int GetToDayZeroTime() => GetMidnightTimestamp(1);

    /// <summary>The midnight after the next one, in seconds on the device's clock.</summary>
    public static int GetNextDayTwoTime() => GetMidnightTimestamp(2);

    /// <summary>Sets the date from which the module clock counts.</summary>
    public static void SetStartTime(int year, int month, int day) => moduleStartTime = new DateTime(year, month, day);

    private static int GetMidnightTimestamp(int days) => (int)(Time.LocalNow.Date.AddDays(days) - moduleStartTime).TotalSeconds;

    private static void WarnTimerMissing(int id, string operation) => CLog.Warning($"{operation}，未找到对应ID[{id}]的数据类");

    private void RunLoopTimers(float elapsed, float realElapsed)
    {
        var running = loopTimers.RunningTimers;
        foreach (var timer in running)
            timer.Advance(elapsed, realElapsed);
        for (var i = 0; i < running.Count; i++)
            running[i].CallIfDue();
    }

    private LoopTimer? FindLoopTimer(int id, string operation)
    {
        var timer = loopTimers.Find(id);
        if (timer is null)
            WarnTimerMissing(id, operation);
        return timer;
    }

    private int AddRepeatingTimer(TimerList<EngineTimer> timers, float interval, bool useTimeScale, Action callback)
    {
        timers.Add(new EngineTimer(++lastTimerId, interval, useTimeScale, repeat: true, callback));
        return lastTimerId;
    }

    private int AddDeadlineTimer(double deadline, CompleteHandler? complete, EveryHandle? every, RepeatingClockTimers group)
    {
        if (complete is null)
            return NoTimerId;
        var timer = new ClockTimer(lastTimerId + 1) { CompleteCallback = complete, Deadline = deadline, IntervalCallback = every };
        return Add(timer, group);
    }

    private int AddRepeatingClockTimer(EveryHandle? handle, int maxTime, RepeatingClockTimers group)
        => handle is null ? NoTimerId : Add(new ClockTimer(lastTimerId + 1) { IntervalCallback = handle, IntervalUnits = maxTime }, group);

    private int Add(ClockTimer timer, RepeatingClockTimers group)
    {
        clockTimers.Add(timer, group);
        lastTimerId = timer.Id;
        return lastTimerId;
    }

    private void OnGamePause(object?[]? args)
    {
        if (args is not [true, ..])
            return;
        var running = loopTimers.RunningTimers;
        for (var i = 0; i < running.Count; i++)
            if (running[i].UseGamePause)
                running[i].Flush();
    }

    private void OnGameFocus(object?[]? args) => timersRunning = args is [true, ..];

    private void Unsubscribe()
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.NewGamePause, OnGamePause);
        MsgDispatcher.RemoveEventListener(GlobalEventType.GameFocus, OnGameFocus);
    }

    private void ResetTimers()
    {
        loopTimers = new TimerList<LoopTimer>();
        engineTimers = new EngineTimers();
        clockTimers = new ClockTimers();
        lastTimerId = 0;
    }
}
