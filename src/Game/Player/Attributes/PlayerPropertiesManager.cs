namespace Proj_pavik;

/// <summary>The player's attributes: the sum of what equipment, ships, pilots and all other features add to them.</summary>
public sealed class PlayerPropertiesManager : Singleton<PlayerPropertiesManager>
{
    private readonly Dictionary<string, IPlayerPropertiesListener> listeners = [];
    private PropertiesDic allProperties = new();

    /// <summary>The power of which the player was last told, to show by how much it has changed since; 0 before the first calculation.</summary>
    private int lastTotalRank;

    /// <summary>The player's power. It is calculated again only if something has changed.</summary>
    public int TotalPower => PropertiesDic.GetTotalRank(GetAll(force: false));

    /// <summary>Removes all listeners, and lets all features register again.</summary>
    public void Init()
    {
        lastTotalRank = 0;
        listeners.Clear();
        allProperties = new PropertiesDic();
        MsgDispatcher.SendMessage(MyGlobalEventType.Properties_INIT, 1);
    }

    /// <summary>Adds a listener, unless there is one with that name already.</summary>
    public void AddListener(string name, IPlayerPropertiesListener listener)
    {
        if (listeners.TryAdd(name, listener))
            allProperties.Plus(listener.GetCount(force: false));
    }

    /// <summary>Returns the sum of all attributes: the stored object and not a copy, so changes by a caller stay until the next calculation.</summary>
    public PropertiesDic GetAll(bool force)
    {
        var isDue = force;
        foreach (var listener in listeners.Values)
            isDue |= listener.IsDirty();
        if (!isDue)
            return allProperties;
        allProperties.Clear();
        foreach (var listener in listeners.Values)
            allProperties.Plus(listener.GetCount(force: true));
        return allProperties;
    }

    /// <summary>Returns the attributes that the listener with that name adds; an empty set if there is no such listener.</summary>
    public PropertiesDic GetSingleDic(string name, bool force)
        => listeners.TryGetValue(name, out var listener) ? listener.GetCount(force) : new PropertiesDic();

    /// <summary>Shows a message if the player's power has changed. After a change in a battle, the next call at home shows it.</summary>
    public void ShowPowerChangeIfAny() => GetTotalRank();

    /// <summary>Calculates the player's power again. If it has changed and the player is at home, a message shows the change.</summary>
    public int GetTotalRank()
    {
        var rank = PropertiesDic.GetTotalRank(GetAll(force: true));
        if (lastTotalRank == 0)
        {
            lastTotalRank = rank;
        }
        else if (rank != lastTotalRank && GlobalConstData.CompairBattleStatus(BattleEnum.Home))
        {
            EasyFunction.ShowMessage(lastTotalRank, rank);
            lastTotalRank = rank;
            MsgDispatcher.SendMessage(MyGlobalEventType.TotalRank_Change);
        }

        return rank;
    }
}
