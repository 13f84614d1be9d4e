using System.Collections;
using System.Reflection;

namespace Proj_pavik;

/// <summary>Knows for each kind of red dot what decides it and which badges show it. Nobody looks by himself: whoever changes what a kind goes by tells it here.</summary>
public sealed class RedDotCtr : ControlBase<RedDotCtr>, IControl
{
    private readonly Dictionary<RedDotType, (RedDotTriggerBase Trigger, bool IsGrowth)> triggerDic = [];
    private readonly OrderedDictionary<RedDotType, List<RedDotItemBase>> redDotItemDic = [];
    private bool isTriggerRegistered;
    private Routine? notifyAllRoutine;

    public bool ActiveUpdate { get; set; }

    public void OnInit() => Clear();

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose() => Clear();

    /// <summary>Once in a game, when home has loaded: before that no badge shows anything.</summary>
    public void RegisterRedDot()
    {
        if (isTriggerRegistered)
            return;
        isTriggerRegistered = true;
        foreach (var triggers in RedDotTriggers.All)
            foreach (var trigger in triggers)
                AddTrigger(triggers.Key, (RedDotTriggerBase)Activator.CreateInstance(trigger)!);
    }

    public void AddTrigger(RedDotType type, RedDotTriggerBase trigger)
    {
        var decides = (trigger, trigger.GetType().GetCustomAttribute<RedDotAttribute>()?.IsGrowth == true);
        if (!triggerDic.TryAdd(type, decides))
        {
            CLog.Warning($"RedDotModule---注册红点触发器时，检测到有红点类型【{type}】有重复的触发器，程序将使用最新的触发器");
            triggerDic[type] = decides;
        }
    }

    public void RegisterRedDot(RedDotType[]? types, RedDotItemBase badge)
    {
        foreach (var type in types ?? [])
        {
            if (!RedDotTriggers.All.Contains(type) && !triggerDic.ContainsKey(type))
                Log.Error($"'{badge.Name}': {RedDotTriggers.Missing(type)}.");
            if (!redDotItemDic.TryGetValue(type, out var badges))
                redDotItemDic.Add(type, badges = []);
            // One that was never shown has not told of its end.
            badges.RemoveAll(static other => !other.IsAlive());
            badges.Add(badge);
        }
    }

    public void UnregisterRedDot(RedDotItemBase badge)
    {
        foreach (var badges in redDotItemDic.Values)
            badges.RemoveAll(other => other == badge);
    }

    /// <summary>Whether the kind has anything to tell, also if the player has seen it already.</summary>
    /// <inheritdoc cref="GetSign(RedDotType[], RedDotArgsBase?)"/>
    public bool Check(RedDotType type, RedDotArgsBase? args = null) => triggerDic.TryGetValue(type, out var decides) && decides.Trigger.ShowRedDot(args);

    /// <summary>What the kinds have to tell together; nothing decides some of them, and those are silent.</summary>
    /// <param name="args">Which one of them; all without it.</param>
    public RedDotSign GetSign(RedDotType[]? types, RedDotArgsBase? args = null)
    {
        var sign = RedDotSign.None;
        foreach (var type in types ?? [])
            sign = GetSign(type, args, sign);
        return sign;
    }

    /// <summary>The same with one more kind, which is asked only if it could say more than those before.</summary>
    /// <inheritdoc cref="GetSign(RedDotType[], RedDotArgsBase?)"/>
    public RedDotSign GetSign(RedDotType type, RedDotArgsBase? args, RedDotSign before) => triggerDic.GetValueOrDefault(type) switch
    {
        (RedDotCounter counter, _) => before with { Count = before.Count + counter.CountRedDot(args) },
        (null, _) => before,
        _ when before.Calls => before,
        (var trigger, IsGrowth: true) => before with { IsGrowth = before.IsGrowth || trigger.ShowRedDot(args) },
        (RedDotNews news, _) when args is null => before with { IsNew = news.IsUnseen },
        var (trigger, _) => before with { IsNew = trigger.ShowRedDot(args) },
    };

    /// <summary>The player looks at what is new of these kinds.</summary>
    public void Look(RedDotType[]? types)
    {
        foreach (var type in types ?? [])
            if (triggerDic.GetValueOrDefault(type).Trigger is RedDotNews news && news.Look())
                NotifyAll(type);
    }

    /// <summary>Something of that kind may have changed: its badges look again.</summary>
    public void NotifyAll(RedDotType type)
    {
        if (!redDotItemDic.TryGetValue(type, out var badges))
            return;
        // By index, because a badge may bring new ones.
        for (var i = 0; i < badges.Count; i++)
            if (badges[i].IsAlive())
                badges[i].OnNotified();
    }

    /// <summary>Something of several kinds may have changed: each badge looks again once, however many of them it has.</summary>
    public void NotifyAll(IEnumerable<RedDotType> types)
    {
        foreach (var badge in types.SelectMany(type => redDotItemDic.TryGetValue(type, out var badges) ? badges : []).Distinct().ToArray())
            if (badge.IsAlive())
                badge.OnNotified();
    }

    /// <summary>All badges look again, a kind in each frame.</summary>
    public void NotifyAllType()
    {
        notifyAllRoutine?.Stop();
        notifyAllRoutine = UpdateManager.Instance.StartRoutine(NotifyEach([.. redDotItemDic.Keys]));
    }

    private IEnumerator NotifyEach(RedDotType[] types)
    {
        foreach (var type in types)
        {
            NotifyAll(type);
            yield return Wait.EndOfFrame;
        }
    }

    private void Clear()
    {
        triggerDic.Clear();
        redDotItemDic.Clear();
        isTriggerRegistered = false;
    }
}
