namespace Proj_pavik;

/// <summary>Access to all data of the explore mode. A change is saved only when a method is called whose comment says that it saves.</summary>
public sealed partial class ExploreDataFacade(ExploreDataManager data)
{
    private int nextTestEventIndex;

    /// <summary>The present voyage.</summary>
    public int ExChapterID => data.m_ExChapterID;

    public int Fuel => data.m_Fuel;

    /// <summary>How much honour the player has.</summary>
    public int Honour => UserItemControl.I.GetItemNum(Currency.Renown);

    /// <summary>Begins another voyage with a new map, and saves.</summary>
    public void ChangeChapter(int chapter)
    {
        if (chapter == ExChapterID)
            return;
        SetChapter(chapter);
        data.InitExEventPools();
        ExploreSystemControl.Instance.ReSetMap();
        ChangeProgress();
    }

    public void SetChapter(int chapter) => data.m_ExChapterID = chapter;

    /// <summary>Takes the fuel for one flight. This is saved after the event of the flight, so no fuel is lost if the program ends before.</summary>
    public void UseFule()
    {
        SetFuel(Fuel - 1L);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_ExploreUseFuel, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    /// <summary>Adds fuel, even beyond the normal maximum, or takes some if the amount is negative. Then saves.</summary>
    public void AddFule(int amount)
    {
        data.EnsureLoaded();
        SetFuel((long)Fuel + amount);
        SaveData();
    }

    /// <summary>Refills the fuel on a new day. If the player has more than the normal maximum, it stays.</summary>
    public void ResumeFuel()
    {
        data.EnsureLoaded();
        var full = UserIdentityManager.GetData(IdentityValueKind.FuelMax);
        if (Fuel >= full)
            return;
        SetFuel(full);
        SaveData();
    }

    /// <param name="asReward">Whether the honour is first shown to the player as a reward.</param>
    public void AddHonour(ItemWayInfo way, int amount, bool asReward)
    {
        if (asReward)
            TempDataManager.Instance.ShowAndGive([new UserItemData(Currency.Renown, amount)], ItemWay.产出_探索给予物品事件);
        else
            UserItemControl.I.AddItem(new UserItemData(Currency.Renown, amount), way);
    }

    /// <summary>Pays with honour. If the player has too little, shows where to get more.</summary>
    public bool Usehonor(ItemWayInfo way, int amount) => UserItemControl.I.TryUseItem(way, Currency.Renown, amount, showLack: true);

    /// <summary>Adds honour, for tests of the game.</summary>
    public void SetHonour(int amount) => AddHonour(ItemWayInfo.Cheat, amount, asReward: false);

    /// <summary>Saves the data. At home, they are written to the disk soon after, like everything that the player pays or receives.</summary>
    public void SaveData()
    {
        Utils_Log.ExploreLog("存储事件数据");
        data.Save();
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    public void NewData() => data.NewData();

    /// <inheritdoc cref="ExploreDataManager.RandomExEvent"/>
    public ExEvent? RandomExEvent() => data.RandomExEvent();

    /// <summary>Returns a random city in which events of the group can happen. If there is no such city, returns any city.</summary>
    /// <returns>Null if the table has no cities.</returns>
    public ExploreMapCity? RandomCityID(ExEventGroup group)
    {
        var cities = ExploreMapCityDictionary.GetParamList();
        var open = cities.FindAll(city => city.GroupId.Length == 0 || city.GroupId.Contains(group));
        if (open.Count == 0)
            open = cities;
        return open.Count == 0 ? null : RandomHelper.Random(open);
    }

    /// <summary>For tests of the game: returns the events of the voyage one after another, and -1 after the last one.</summary>
    public int GetEventID() => data.GetEventID(nextTestEventIndex++);

    private void SetFuel(long amount)
    {
        data.m_Fuel = (int)Math.Clamp(amount, 0, int.MaxValue);
        RedDotCtr.I.NotifyAll(RedDotType.ExploreFuelEnough);
    }
}
