using System.Reflection;

namespace Ferrox;

/// <summary>Creates, saves and releases all data managers, one of each class.</summary>
public sealed class DataManagerPool
{
    private static DataManagerPool? instance;

    private OrderedDictionary<Type, DataManagerBase>? managers;

    private DataManagerPool() { }

    public static DataManagerPool Instance => instance ??= new DataManagerPool();

    /// <summary>While this is set, neither the data managers nor the preferences are saved.</summary>
    public static bool DisableGlobalSave { get; private set; }

    /// <summary>Whether <see cref="OnInit"/> automatically creates the managers of this game.</summary>
    public bool AutoRegister { get; set; } = true;

    /// <summary>The managers in the order in which they were added. This is a copy, because a manager may add others.</summary>
    public IReadOnlyList<DataManagerBase> Managers => managers is null ? [] : [.. managers.Values];

    public static void SetDisableGlobalSave(bool disable)
    {
        Log.Info(disable ? "禁用数据全局存储" : "激活数据全局存储");
        DisableGlobalSave = disable;
    }

    /// <summary>Creates the managers for a new game, and switches saving on.</summary>
    public void OnInit()
    {
        DisableGlobalSave = false;
        managers = [];
        if (AutoRegister)
            RegisterAll(managers);
        CLog.GameModelLog("初始化DataManagerPool完成");
    }

    /// <summary>Saves the data of all managers. If one of them throws, the others are still saved.</summary>
    public void SaveData()
    {
        if (DisableGlobalSave)
        {
            CLog.GameModelLog("数据存储功能被禁用了");
            return;
        }

        FileManager.Instance.SaveAtomically(() =>
        {
            foreach (var manager in Managers)
                Save(manager);
        });
    }

    /// <summary>
    /// Saves the data a last time, and releases all managers.
    /// While saving is switched off, nothing is saved, because the data may belong to a player who has logged out.
    /// </summary>
    public void OnRelease()
    {
        SaveData();
        foreach (var manager in Managers)
            manager.OnRelease();
        managers?.Clear();
    }

    public T? GetModel<T>() where T : DataManagerBase => (T?)GetModel(typeof(T));

    /// <summary>Returns the manager of exactly this class, and not of a subclass; null if there is none.</summary>
    public DataManagerBase? GetModel(Type? type)
    {
        if (type is null)
        {
            CLog.Error("类型为null");
            return null;
        }

        if (managers?.GetValueOrDefault(type) is { } manager)
            return manager;
        CLog.Warning($"未找到[{type.FullName}]数据管理器");
        return null;
    }

    /// <summary>Adds a manager, unless there already is one of its class. Returns the given manager in both cases.</summary>
    public T AddModel<T>(T manager, bool initialise) where T : DataManagerBase
    {
        if (managers is null)
            throw new FerroxException("Data managers can be added only after the pool is initialised.");
        if (!managers.TryAdd(manager.GetType(), manager))
        {
            CLog.Error("已添加过数据管理器:" + manager);
            return manager;
        }

        if (GetRegisterAttribute(manager.GetType()) is { } attribute)
            manager.AutoSyn = attribute.AutoSyn;
        if (initialise)
            manager.OnInit();
        return manager;
    }

    /// <summary>Uploads the data of the managers with these keys, without saving their files.</summary>
    public void UploadDataByKeys(IEnumerable<string> keys)
    {
        foreach (var key in keys)
        {
            if (Managers.FirstOrDefault(manager => manager.DataKey == key) is not { } manager)
                continue;
            CLog.GameModelLog($"Login:账号数据同步 ------需要上传数据[{key}]");
            manager.SaveLocal = false;
            try
            {
                manager.OnSave();
            }
            finally
            {
                manager.SaveLocal = true;
            }
        }
    }

    /// <param name="version">The version of the server's copy; -1 if it is not known.</param>
    public void OnReceiveServerData(string key, string text, int version = -1)
    {
        CLog.GameModelLog($"接收到服务器回传数据Key[{key}]", new RedactedText(text));
        foreach (var manager in Managers)
            if (manager.DataKey == key)
                manager.ResolveServerData(text, version);
    }

    private static void Save(DataManagerBase manager)
    {
        try
        {
            manager.OnSave();
        }
        catch (Exception failure)
        {
            Log.Error($"保存数据[{manager.DataKey}]时发生异常={failure.Message}");
        }
    }

    private static ModelRegister? GetRegisterAttribute(Type type) => type.GetCustomAttribute<ModelRegister>(inherit: false);

    // A manager is added to the list after its OnInit, so that no code finds a manager without data.
    private static void RegisterAll(OrderedDictionary<Type, DataManagerBase> managers)
    {
        foreach (var type in Utility.AssemblyUtility.LoadGameAssembly().FindTypesDerivedFrom<DataManagerBase>())
        {
            if (GetRegisterAttribute(type) is not { } attribute || attribute.GameName != AppSetting.MineGameName)
                continue;
            try
            {
                var manager = (DataManagerBase)Activator.CreateInstance(type)!;
                manager.AutoSyn = attribute.AutoSyn;
                manager.OnInit();
                managers.Add(type, manager);
            }
            catch (Exception failure)
            {
                // The failed manager is not in the list, so it is never saved, and its file stays as it is.
                Log.Exception(failure, $"The data manager {type.Name} could not begin; the game goes on without it");
            }
        }
    }
}
