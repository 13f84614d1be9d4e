using System.Reflection;

namespace Ferrox.RedDot;

/// <summary>Knows which trigger decides about each kind of red dot, and which items show it. This game uses its own <c>RedDotCtr</c> instead.</summary>
public sealed class RedDotModule : FerroxModule
{
    private readonly Dictionary<int, RedDotTriggerBase> triggers = [];
    private readonly Dictionary<int, List<RedDotItemBase>> items = [];

    public override int Priority => ModulePriority.RedDotModule;

    public override void Init(object[] args)
    {
        triggers.Clear();
        items.Clear();
        Log.Info("初始化RedDotModule完成");
        FinishInit();
    }

    /// <summary>Creates the triggers whose attribute names this game.</summary>
    public override void Start()
    {
        foreach (var type in Utility.AssemblyUtility.LoadGameAssembly().FindTypesWithAttribute<RedDotTrigger>())
        {
            Log.Info(type.FullName!);
            var mark = type.GetCustomAttribute<RedDotTrigger>()!;
            if (mark.GameName != AppSetting.MineGameName)
                continue;
            var trigger = (RedDotTriggerBase)Activator.CreateInstance(type)!;
            if (!triggers.TryAdd(mark.RedDotType, trigger))
            {
                CLog.Warning($"RedDotModule---注册红点触发器时，检测到有红点类型【{mark.RedDotType}】有重复的触发器，程序将使用最新的触发器");
                triggers[mark.RedDotType] = trigger;
            }
        }
    }

    public override void Update(float elapsed, float realElapsed) { }

    public override void Shutdown() { }

    /// <summary>To be called when something about this kind may have changed. All items that show the kind are refreshed.</summary>
    public void NotifyAll(int redDotType, RedDotArgsBase? args)
    {
        if (!items.TryGetValue(redDotType, out var listed))
            return;

        // Not a foreach, because a refresh may add new items to the list.
        for (var i = 0; i < listed.Count; i++)
            if (listed[i].IsAlive())
                listed[i].SetState(IsAnyShown(listed[i].redDotTypes, args), force: false);
    }

    /// <summary>Whether the kind of red dot is active; false if no trigger decides about this kind.</summary>
    public bool IsShown(int redDotType, RedDotArgsBase? args) => triggers.TryGetValue(redDotType, out var trigger) && trigger.ShowRedDot(args);

    internal bool IsAnyShown(int[]? redDotTypes, RedDotArgsBase? args)
    {
        foreach (var redDotType in redDotTypes ?? [])
            if (IsShown(redDotType, args))
                return true;
        return false;
    }

    internal void RegisterItem(int[]? redDotTypes, RedDotItemBase item)
    {
        foreach (var redDotType in redDotTypes ?? [])
        {
            if (!items.TryGetValue(redDotType, out var listed))
                items.Add(redDotType, listed = []);
            listed.Add(item);
        }
    }

    internal void UnregisterItem(RedDotItemBase item)
    {
        foreach (var listed in items.Values)
            listed.RemoveAll(other => other == item);
    }
}
