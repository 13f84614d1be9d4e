using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCommonDef;
using Google.Protobuf;

namespace CommonGameModule.User;

/// <summary>
/// Passes the small texts that the server stores for the player to their managers.
/// A text that was written without a connection is used until the server has confirmed it.
/// </summary>
public sealed class PlayerSncControl : ControlBase<PlayerSncControl>, IControl
{
    private const string ModuleDataEvent = GlobalEventType.CommonGameModule_ModuleData + nameof(ModuleNameType.player_snc);

    // The managers get their texts in the order in which they were added.
    private readonly OrderedDictionary<Type, IPlayerSncDataManager> managers = [];
    private readonly Dictionary<int, string> pendingValues = [];
    private Action? stopListening;

    public bool ActiveUpdate { get; set; }

    public void OnInit()
    {
        CommonMsgDispatcher.AddEventListener(ModuleDataEvent, OnSncModuleData);
        stopListening = CommonMsgDispatcher.Listen<SC_UDPATE_SNC>(update => pendingValues.Remove(update.Key));
        foreach (var type in Utility.AssemblyUtility.LoadGameAssembly().FindTypesDerivedFrom<IPlayerSncDataManager>())
            AddManager((IPlayerSncDataManager)Activator.CreateInstance(type)!);
    }

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose()
    {
        managers.Clear();
        pendingValues.Clear();
        CommonMsgDispatcher.RemoveEventListener(ModuleDataEvent, OnSncModuleData);
        stopListening?.Invoke();
    }

    /// <summary>Adds a manager. A second one of the same class is ignored.</summary>
    public void AddManager(IPlayerSncDataManager manager)
    {
        if (!managers.TryAdd(manager.GetType(), manager))
            CLog.Error("DataKey重复:" + manager.DataKey);
    }

    public T? GetSncManager<T>() where T : IPlayerSncDataManager
    {
        if (managers.TryGetValue(typeof(T), out var manager))
            return (T)manager;
        CLog.Error($"playerSncDataManagerDic不包含key{typeof(T)},请检查泛型是否填写错误");
        return null;
    }

    /// <summary>Sets a text that is used in place of the server's, until the server has confirmed it.</summary>
    public void SetPending(int key, string value) => pendingValues[key] = value;

    private void OnSncModuleData(object?[]? args)
    {
        if (args is not [ByteString bytes, ..])
        {
            CLog.Error("参数为null");
            return;
        }

        var module = PbPlayerSNC.Parser.ParseFrom(bytes);
        foreach (var manager in managers.Values)
        {
            manager.Data = ValueFor(manager.DataKey, module);
            manager.OnSncData();
        }
    }

    private string ValueFor(int key, PbPlayerSNC module)
    {
        if (pendingValues.TryGetValue(key, out var pending))
            return pending;
        return module.Data.TryGetValue(key, out var kept) ? kept.Data : "";
    }
}
