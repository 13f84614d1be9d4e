namespace Proj_pavik;

/// <summary>The door to everything that exploring keeps. Only what says so writes the text that the player's next save takes along.</summary>
public sealed partial class ExploreDataFacade(ExploreDataManager data)
{
    private int testCursor;

    /// <summary>The present voyage.</summary>
    public int ExChapterID => data.m_ExChapterID;

    public int Fuel => data.m_Fuel;

    /// <summary>The player's renown.</summary>
    public int Honour => UserItemControl.I.GetItemNum(Currency.Renown);

    /// <summary>Sets out on another voyage, which begins with a new map, and saves.</summary>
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

    /// <summary>One flight's fuel. It is saved with the end of what the flight meets, so a program that ends before has cost nothing.</summary>
    public void UseFule()
    {
        SetFuel(Fuel - 1L);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_ExploreUseFuel, 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    /// <summary>Also beyond what the tank holds in the morning, or less than nothing; and saves.</summary>
    public void AddFule(int amount)
    {
        data.EnsureLoaded();
        SetFuel((long)Fuel + amount);
        SaveData();
    }

    /// <summary>Fills the tank for a new day; what is in it beyond that stays.</summary>
    public void ResumeFuel()
    {
        data.EnsureLoaded();
        var full = UserIdentityManager.GetData(IdentityValueKind.FuelMax);
        if (Fuel >= full)
            return;
        SetFuel(full);
        SaveData();
    }

    /// <param name="asReward">Whether the player sees it first, as what an event gives.</param>
    public void AddHonour(ItemWayInfo way, int amount, bool asReward)
    {
        if (asReward)
            TempDataManager.Instance.Give([new UserItemData(Currency.Renown, amount)], ItemWay.产出_探索给予物品事件);
        else
            UserItemControl.I.AddItem(new UserItemData(Currency.Renown, amount), way);
    }

    /// <summary>Pays, or tells the player what is lacking.</summary>
    public bool Usehonor(ItemWayInfo way, int amount) => UserItemControl.I.TryUseItem(way, Currency.Renown, amount, showLack: true);

    /// <summary>For tests of the game.</summary>
    public void SetHonour(int amount) => AddHonour(ItemWayInfo.Cheat, amount, asReward: false);

    /// <summary>At home it is on the disk soon, like everything that the player pays or receives.</summary>
    public void SaveData()
    {
        Utils_Log.ExploreLog("存储事件数据");
        data.Save();
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    public void NewData() => data.NewData();

    /// <inheritdoc cref="ExploreDataManager.RandomExEvent"/>
    public ExEvent? RandomExEvent() => data.RandomExEvent();

    /// <summary>One that admits such events; any, if none does.</summary>
    /// <returns>None without cities.</returns>
    public ExploreMapCity? RandomCityID(ExEventGroup group)
    {
        var cities = ExploreMapCityDictionary.GetParamList();
        var open = cities.FindAll(city => city.GroupId.Length == 0 || city.GroupId.Contains(group));
        if (open.Count == 0)
            open = cities;
        return open.Count == 0 ? null : RandomHelper.Random(open);
    }

    /// <summary>The events of the voyage one after another, for tests of the game; -1 behind the last.</summary>
    public int GetEventID() => data.GetEventID(testCursor++);

    private void SetFuel(long amount)
    {
        data.m_Fuel = (int)Math.Clamp(amount, 0, int.MaxValue);
        RedDotCtr.I.NotifyAll(RedDotType.ExploreFuelEnough);
    }
}
