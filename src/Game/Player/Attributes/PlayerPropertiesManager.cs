namespace Proj_pavik;

/// <summary>The player's attributes, summed over everything that gives any.</summary>
public sealed class PlayerPropertiesManager : Singleton<PlayerPropertiesManager>
{
    private readonly Dictionary<string, IPlayerPropertiesListener> listeners = [];
    private PropertiesDic allProperties = new();

    /// <summary>The power that the player was last told of; 0 for none yet.</summary>
    private int lastTotalRank;

    /// <summary>The player's power, counted anew only where something has changed.</summary>
    public int TotalRank => PropertiesDic.GetTotalRank(GetAll(force: false));

    /// <summary>Begins anew and has everybody register.</summary>
    public void Init()
    {
        lastTotalRank = 0;
        listeners.Clear();
        allProperties = new PropertiesDic();
        MsgDispatcher.SendMessage(MyGlobalEventType.Properties_INIT, 1);
    }

    /// <summary>A name that is taken stays with whoever has it.</summary>
    public void AddListener(string name, IPlayerPropertiesListener listener)
    {
        if (listeners.TryAdd(name, listener))
            allProperties.Plus(listener.GetCount(force: false));
    }

    /// <summary>The sum itself: what a caller adds to it stays until it is counted anew.</summary>
    public PropertiesDic GetAll(bool force)
    {
        var isDue = force;
        // Everybody is asked, because being asked may be what makes one look.
        foreach (var listener in listeners.Values)
            isDue |= listener.IsDirty();
        if (!isDue)
            return allProperties;
        allProperties.Clear();
        foreach (var listener in listeners.Values)
            allProperties.Plus(listener.GetCount(force: true));
        return allProperties;
    }

    /// <summary>What that one gives; nothing for a name that nobody has.</summary>
    public PropertiesDic GetSingleDic(string name, bool force)
        => listeners.TryGetValue(name, out var listener) ? listener.GetCount(force) : new PropertiesDic();

    /// <summary>Counts everything anew, and tells the player at home when the power has changed.</summary>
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
