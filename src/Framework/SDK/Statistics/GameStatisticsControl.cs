using System.Globalization;

namespace CommonGameModule.Statistics;

/// <summary>Gives access to the counters of the player's statistics. Until a game starts them, they are 0, and nothing is counted.</summary>
public sealed class GameStatisticsControl : ControlBase<GameStatisticsControl>
{
    /// <summary>The event that sets a counter. Arguments: its key, the value, and the item's number if the counter is for a single item.</summary>
    public const string SetCounterEvent = "CommonGameModule_StatisticsEventSet";

    /// <summary>The event that registers a function for a counter. Its arguments are the counter's key and the function that calculates its value.</summary>
    public const string RegisterCounterFunctionEvent = "CommonGameModule_StatisticsEventResiger";

    /// <summary>The event on <see cref="CommonMsgDispatcher"/> after the saved counters were loaded. Any counter may have changed.</summary>
    public const string CountersLoadedEvent = "CommonModule_StatisticsData_Refresh";

    private readonly Dictionary<int, Func<object[], long>> valueFuncs = [];

    /// <summary>The counters; null before the start.</summary>
    public StatisticsTable? Counters { get; private set; }

    /// <param name="initOver">Called when the player's counters have been loaded.</param>
    public void OnInit(Action? initOver)
    {
        if (Counters is not null)
            return;
        var manager = new GameStatisticsManager();
        Counters = manager.Counters;
        var strategy = new GameStatisticsOffNetStrategy(Counters);
        manager.CountersLoaded = record =>
        {
            strategy.OnCountersLoaded(record);
            foreach (var (key, function) in strategy.ValueFuncs)
                RegisteredValueFunc(key, function);
            initOver?.Invoke();
            initOver = null;
            CommonMsgDispatcher.SendMessage(CountersLoadedEvent);
        };
        MsgDispatcher.AddEventListener(SetCounterEvent, OnSetCounter);
        MsgDispatcher.AddEventListener(RegisterCounterFunctionEvent, OnRegisterFunction);
        UpdateManager.AddHandle(strategy.Update);
        DataManagerPool.Instance.AddModel(manager, initialise: true);
    }

    /// <summary>Lets the function calculate the counter's value from now on. A second function for the same counter is ignored.</summary>
    public void RegisteredValueFunc(int key, Func<object[], long> function) => valueFuncs.TryAdd(key, function);

    /// <summary>Returns the value of a counter: the result of its registered function, or else the counted value.</summary>
    /// <param name="args">The arguments for the function. Without a function, the only possible argument is the number of an item, to get its value.</param>
    public long GameValue(int key, params object[] args)
    {
        if (valueFuncs.TryGetValue(key, out var function))
            return function(args);
        if (args is [])
            return Counters?.GetEventCount(key) ?? 0;
        if (args is [var argument] && int.TryParse($"{argument}", CultureInfo.InvariantCulture, out var sub))
            return (sub == 0 ? Counters?.GetEventCount(key) : Counters?.GetEventCount(key, sub)) ?? 0;
        CLog.Error("未注册GameValue函数，无法传入参数");
        return 0;
    }

    private void OnSetCounter(object?[]? args)
    {
        if (args is not [int key, { } text, ..] || valueFuncs.ContainsKey(key) || !long.TryParse($"{text}", CultureInfo.InvariantCulture, out var value))
            return;
        if (args is [_, _, int sub])
            Counters?.SetEventCount(key, sub, value);
        else if (args.Length == 2)
            Counters?.SetEventCount(key, value);
    }

    private void OnRegisterFunction(object?[]? args)
    {
        if (args is [int key, Func<object[], long> function, ..])
            RegisteredValueFunc(key, function);
    }
}
