using System.Collections;
using System.Reflection;

namespace Proj_pavik;

/// <summary>
/// Knows, for each kind of red dot, the trigger that decides whether it is shown, and the badges that show it.
/// Badges don't look for changes themselves: code that changes what a red dot depends on has to call NotifyAll.
/// </summary>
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

    /// <summary>Creates all triggers. Called once in a game, when the home scene is loaded; before that, no badge is shown.</summary>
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
        var decides = (trigger, trigger.GetType().GetCustomAttribute<RedDotAttribute>()?.IsUpgradeHint == true);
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
                Log.Error($"'{badge.Name}': {RedDotTriggers.DescribeMissingTrigger(type)}.");
            if (!redDotItemDic.TryGetValue(type, out var badges))
            {
                badges = [];
                redDotItemDic.Add(type, badges);
            }

            // Removes destroyed badges, because a badge that was never shown doesn't unregister when it is destroyed.
            badges.RemoveAll(static other => !other.IsAlive());
            badges.Add(badge);
        }
    }

    public void UnregisterRedDot(RedDotItemBase badge)
    {
        foreach (var badges in redDotItemDic.Values)
            badges.RemoveAll(other => other == badge);
    }

    /// <summary>Returns whether the trigger of a kind finds anything to show, even if the player has already seen it.</summary>
    /// <inheritdoc cref="GetBadge(RedDotType[], RedDotArgsBase?)"/>
    public bool Check(RedDotType type, RedDotArgsBase? args = null) => triggerDic.TryGetValue(type, out var decides) && decides.Trigger.ShowRedDot(args);

    /// <summary>Returns what a badge has to show that stands for several kinds. Kinds without a trigger are ignored.</summary>
    /// <param name="args">The thing that is asked about; null for all.</param>
    public RedDotBadge GetBadge(RedDotType[]? types, RedDotArgsBase? args = null)
    {
        var badge = RedDotBadge.None;
        foreach (var type in types ?? [])
            badge = AddToBadge(type, args, badge);
        return badge;
    }

    /// <summary>Adds one more kind of red dot to what a badge shows. Its trigger is asked only if the answer could change the badge.</summary>
    /// <inheritdoc cref="GetBadge(RedDotType[], RedDotArgsBase?)"/>
    public RedDotBadge AddToBadge(RedDotType type, RedDotArgsBase? args, RedDotBadge before) => triggerDic.GetValueOrDefault(type) switch
    {
        (CountingRedDotTrigger counter, _) => before with { Count = before.Count + counter.GetBadgeCount(args) },
        (null, _) => before,
        _ when before.NeedsAttention => before,
        (var trigger, IsGrowth: true) => before with { IsUpgradeHint = before.IsUpgradeHint || trigger.ShowRedDot(args) },
        (NewItemRedDotTrigger news, _) when args is null => before with { IsNew = news.HasUnseenItem },
        var (trigger, _) => before with { IsNew = trigger.ShowRedDot(args) },
    };

    /// <summary>Marks the new things of these kinds as seen by the player.</summary>
    public void MarkAllSeen(RedDotType[]? types)
    {
        foreach (var type in types ?? [])
            if (triggerDic.GetValueOrDefault(type).Trigger is NewItemRedDotTrigger news && news.MarkAllSeen())
                NotifyAll(type);
    }

    /// <summary>Checks all badges of a kind again. To be called when something may have changed for this kind.</summary>
    public void NotifyAll(RedDotType type)
    {
        if (!redDotItemDic.TryGetValue(type, out var badges))
            return;
        // Loops by index, because a badge may add others to this list while it is notified.
        for (var i = 0; i < badges.Count; i++)
            if (badges[i].IsAlive())
                badges[i].OnNotified();
    }

    /// <summary>Checks all badges of several kinds again, each badge only once. To be called when something may have changed for these kinds.</summary>
    public void NotifyAll(IEnumerable<RedDotType> types)
    {
        foreach (var badge in types.SelectMany(type => redDotItemDic.TryGetValue(type, out var badges) ? badges : []).Distinct().ToArray())
            if (badge.IsAlive())
                badge.OnNotified();
    }

    /// <summary>Checks all badges again, one kind in each frame.</summary>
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
