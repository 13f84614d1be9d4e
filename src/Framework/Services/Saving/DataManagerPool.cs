using System.Reflection;

namespace Ferrox;

/// <summary>All data managers, one of each class: it makes, saves and releases them.</summary>
public sealed class DataManagerPool
{
    private static DataManagerPool? instance;

    private OrderedDictionary<Type, DataManagerBase>? managers;

    private DataManagerPool() { }

    public static DataManagerPool Instance => instance ??= new DataManagerPool();

    /// <summary>While set, neither data managers nor preferences are saved.</summary>
    public static bool DisableGlobalSave { get; private set; }

    /// <summary>Whether <see cref="OnInit"/> makes the managers of this game itself.</summary>
    public bool AutoRegister { get; set; } = true;

    /// <summary>In the order in which they came; a copy, as each of them may add others.</summary>
    public IReadOnlyList<DataManagerBase> Managers => managers is null ? [] : [.. managers.Values];

    public static void SetDisableGlobalSave(bool disable)
    {
        Log.Info(disable ? "禁用数据全局存储" : "激活数据全局存储");
        DisableGlobalSave = disable;
    }

    /// <summary>Begins anew, with saving on.</summary>
    public void OnInit()
    {
        DisableGlobalSave = false;
        managers = [];
        if (AutoRegister)
            RegisterAll(managers);
        CLog.GameModelLog("初始化DataManagerPool完成");
    }

    /// <summary>One that fails does not keep the others from being saved.</summary>
    public void SaveData()
    {
        if (DisableGlobalSave)
        {
            CLog.GameModelLog("数据存储功能被禁用了");
            return;
        }

        FileManager.Instance.SaveTogether(() =>
        {
            foreach (var manager in Managers)
                Save(manager);
        });
    }

    /// <summary>Saves once more, unless saving is off: what is held then may be the data of a player who has left.</summary>
    public void OnRelease()
    {
        SaveData();
        foreach (var manager in Managers)
            manager.OnRelease();
        managers?.Clear();
    }

    public T? GetModel<T>() where T : DataManagerBase => (T?)GetModel(typeof(T));

    /// <summary>The manager of exactly that class.</summary>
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

    /// <summary>Keeps the first manager of a class; gives back the one it was given.</summary>
    public T AddModel<T>(T manager, bool initialise) where T : DataManagerBase
    {
        if (managers is null)
            throw new FerroxException("Data managers can be added only after the pool is initialised.");
        if (!managers.TryAdd(manager.GetType(), manager))
        {
            CLog.Error("已添加过数据管理器:" + manager);
            return manager;
        }

        if (MarkOf(manager.GetType()) is { } mark)
            manager.AutoSyn = mark.AutoSyn;
        if (initialise)
            manager.OnInit();
        return manager;
    }

    /// <summary>Queues what the managers of these keys hold for the server, and leaves their files alone.</summary>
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

    /// <param name="version">-1 when the server gave none.</param>
    public void OnReceiveServerData(string key, string text, int version = -1)
    {
        CLog.GameModelLog($"接收到服务器回传数据Key[{key}]", new PrivateText(text));
        foreach (var manager in Managers)
            if (manager.DataKey == key)
                manager.TakeServerData(text, version);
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

    private static ModelRegister? MarkOf(Type type) => type.GetCustomAttribute<ModelRegister>(inherit: false);

    // A manager can be found only once it has its data.
    private static void RegisterAll(OrderedDictionary<Type, DataManagerBase> managers)
    {
        foreach (var type in Utility.AssemblyUtility.LoadGameAssembly().DerivedFrom<DataManagerBase>())
        {
            if (MarkOf(type) is not { } mark || mark.GameName != AppSetting.MineGameName)
                continue;
            try
            {
                var manager = (DataManagerBase)Activator.CreateInstance(type)!;
                manager.AutoSyn = mark.AutoSyn;
                manager.OnInit();
                managers.Add(type, manager);
            }
            catch (Exception failure)
            {
                // Nothing it holds is ever saved, so its file stays as it is.
                Log.Exception(failure, $"The data manager {type.Name} could not begin; the game goes on without it");
            }
        }
    }
}
