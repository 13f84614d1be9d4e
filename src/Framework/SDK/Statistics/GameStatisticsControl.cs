using System.Globalization;

namespace CommonGameModule.Statistics;

/// <summary>The way to the counters, for a game that starts them; until then all are 0 and nothing is counted.</summary>
public sealed class GameStatisticsControl : ControlBase<GameStatisticsControl>
{
    /// <summary>Sets a counter: its key, the value, and the thing it is for if it is one.</summary>
    public const string StatisticsEventSet = "CommonGameModule_StatisticsEventSet";

    /// <summary>Says how a counter is worked out: its key and the function.</summary>
    public const string StatisticsEventResiger = "CommonGameModule_StatisticsEventResiger";

    /// <summary>On <see cref="CommonMsgDispatcher"/>: a record has come, so all counters may be others.</summary>
    public const string StatisticsData_Refresh = "CommonModule_StatisticsData_Refresh";

    private readonly Dictionary<int, Func<object[], long>> valueFuncs = [];

    /// <summary>None before the start.</summary>
    public StatisticsTable? Table { get; private set; }

    /// <param name="initOver">Called when the player's record is there.</param>
    public void OnInit(Action? initOver)
    {
        if (Table is not null)
            return;
        var manager = new GameStatisticsManager();
        Table = manager.Table;
        var strategy = new GameStatisticsOffNetStrategy(Table);
        manager.Loaded = record =>
        {
            strategy.Begin(record);
            foreach (var (key, function) in strategy.ValueFuncs)
                RegisteredValueFunc(key, function);
            initOver?.Invoke();
            initOver = null;
            CommonMsgDispatcher.SendMessage(StatisticsData_Refresh);
        };
        MsgDispatcher.AddEventListener(StatisticsEventSet, HearSet);
        MsgDispatcher.AddEventListener(StatisticsEventResiger, HearFunction);
        UpdateManager.AddHandle(strategy.Update);
        DataManagerPool.Instance.AddModel(manager, initialise: true);
    }

    /// <summary>From now on the counter is worked out; the first function for it stays.</summary>
    public void RegisteredValueFunc(int key, Func<object[], long> function) => valueFuncs.TryAdd(key, function);

    /// <summary>What the counter's function answers to these arguments, or what was counted: of one thing, if the argument is its number.</summary>
    public long GameValue(int key, params object[] args)
    {
        if (valueFuncs.TryGetValue(key, out var function))
            return function(args);
        if (args is [])
            return Table?.GetEventCount(key) ?? 0;
        if (args is [var argument] && int.TryParse($"{argument}", CultureInfo.InvariantCulture, out var sub))
            return (sub == 0 ? Table?.GetEventCount(key) : Table?.GetEventCount(key, sub)) ?? 0;
        CLog.Error("未注册GameValue函数，无法传入参数");
        return 0;
    }

    private void HearSet(object?[]? args)
    {
        if (args is not [int key, { } text, ..] || valueFuncs.ContainsKey(key) || !long.TryParse($"{text}", CultureInfo.InvariantCulture, out var value))
            return;
        if (args is [_, _, int sub])
            Table?.SetEventCount(key, sub, value);
        else if (args.Length == 2)
            Table?.SetEventCount(key, value);
    }

    private void HearFunction(object?[]? args)
    {
        if (args is [int key, Func<object[], long> function, ..])
            RegisteredValueFunc(key, function);
    }
}
