/*
 * OnInit creates an object of each type that the game assembly derives from ModuleBase and hands
 * it to RegisterModule, which subscribes it and adds it to the list. GetModel searches this list,
 * so it finds nothing before OnInit. OnDispose unsubscribes the listed modules and empties the
 * list.
 */
using CommonGameModule.PbClientMsg;
using Ferrox.Net;

namespace CommonGameModule.User;

/// <summary>Finds the classes of all player modules and keeps one object of each.</summary>
public sealed class PbPlayerModuleControl : ControlBase<PbPlayerModuleControl>, IControl
{
    private readonly List<ModuleBase> modules = [];

    public bool ActiveUpdate { get; set; }

    public static void SendGetModuleData(params string[] names) => NetHelper.Send(new CS_MODULE_GET { Name = { names } });

    public void OnInit()
    {
        foreach (var type in Utility.AssemblyUtility.LoadGameAssembly().FindTypesDerivedFrom<ModuleBase>())
            RegisterModule((ModuleBase)Activator.CreateInstance(type)!);
    }

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose()
    {
        foreach (var module in modules)
            module.RemoveListeners();
        modules.Clear();
    }

    /// <summary>Adds a module. A second module with the same name is ignored.</summary>
    public void RegisterModule(ModuleBase module)
    {
        if (modules.Exists(other => other.ModelName == module.ModelName))
        {
            CLog.Error("模组注册重复:" + module.ModelName);
            return;
        }

        // A duplicate has already returned here, so it gets no listeners, which OnDispose could
        // not remove because it only walks the list.
        module.RegisterListeners();
        modules.Add(module);
    }

    public T? GetModel<T>() where T : ModuleBase
    {
        // Compares the exact class, so a base class of a stored module gives null.
        var module = modules.Find(static one => one.GetType() == typeof(T));
        if (module is null)
            CLog.Error("PbPlayerModuleControl没有init");
        return (T?)module;
    }
}
