namespace Ferrox;

/// <summary>The registry of framework modules: it makes them on request, keeps them by priority and drives them.</summary>
public static class FerroxEntry
{
    private const string FrameworkPrefix = "Ferrox.";
    private static readonly LinkedList<FerroxModule> Modules = [];

    /// <summary>True once every module was started; a shutdown leaves it.</summary>
    public static bool IsStarted { get; private set; }

    /// <summary>The one module of exactly that class, made when it is first asked for; it is neither initialised nor started.</summary>
    public static T GetModule<T>() where T : FerroxModule => HaveModule<T>() ?? CreateModule<T>();

    /// <summary>As <see cref="GetModule{T}"/>, but never makes one.</summary>
    public static T? HaveModule<T>() where T : FerroxModule
    {
        if (typeof(T).FullName?.StartsWith(FrameworkPrefix, StringComparison.Ordinal) != true)
            throw new ArgumentException($"You must get a Ferrox module, but '{typeof(T).FullName}' is not.");
        foreach (var module in Modules)
            if (module.GetType() == typeof(T))
                return (T)module;
        return null;
    }

    /// <summary>The callback is told when the module is ready, which may be long after this returns.</summary>
    public static void Initialize(FerroxModule module, Action? callback, params object[] args)
    {
        module.InitCallback = callback;
        module.Init(args);
    }

    private static T CreateModule<T>() where T : FerroxModule
    {
        var module = Activator.CreateInstance<T>();
        CLog.FrameworkLog("创建模块===" + typeof(T).Name);
        var next = Modules.First;
        while (next is not null && next.Value.Priority >= module.Priority)
            next = next.Next;
        if (next is null)
            Modules.AddLast(module);
        else
            Modules.AddBefore(next, module);
        return module;
    }
}
