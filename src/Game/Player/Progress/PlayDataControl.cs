namespace Proj_pavik;

/// <summary>Counters and states of the player's progress, by name; a value that was never set is 0. This class also counts what the player does.</summary>
public sealed class PlayDataControl : RichControlBase<PlayDataControl>
{
    private const int DailyGoodsCount = 6;
    private const int SecondsPerDay = 86_400;

    // The red dots that depend on these counters.
    private static readonly RedDotType[] CounterRedDots =
    [
        RedDotType.Quest_Finish, RedDotType.Achievement_Finish, RedDotType.PassCheckMission, RedDotType.Event, RedDotType.CosDailyMission,
    ];

    private static PlayDataManager PlayDataManager => PlayDataManager.Instance;

    public override void DefaultListener() => RegListener(MyGlobalEventType.UserData_PlayEvent, TriggerPlayEvent);

    /// <summary>Counts the day of the login. From then on, all actions of the player are counted.</summary>
    public override void InitAfterLogin()
    {
        RecordLoginDay();
        SwitchListener(true);
    }

    public int GetData(string key) => PlayDataManager.GetData(key);

    public void SetData(string key, int value) => PlayDataManager.SetData(key, value);

    public void AddData(string key, int value) => PlayDataManager.AddData(key, value);

    /// <summary>The state of the reward for logging in on that day, as a number of <see cref="LoginDayState"/>.</summary>
    public int GetLoginRewardState(int day) => GetData(StrConst.LoginRewardStatePrefix + day);

    public void SetLoginRewardState(int day, int state) => SetData(StrConst.LoginRewardStatePrefix + day, state);

    /// <summary>Returns the goods that the shop offers today. These are saved; for places without saved goods, new ones are chosen.</summary>
    public List<DailyGoods> GetDailyGoodsList()
    {
        var candidates = StoreControl.I.GetDailyGoods();
        var offered = new List<DailyGoods>(DailyGoodsCount);
        for (var place = 0; place < DailyGoodsCount; place++)
        {
            if (!DailyGoodsDictionary.Contain(GetData(StrConst.DailySourceGoodsPrefix + place)))
            {
                if (place >= candidates.Count)
                    continue;
                SetDailyGoods(place, candidates[place].id, state: 1);
            }

            if (DailyGoodsDictionary.GetNewParam(GetData(StrConst.DailySourceGoodsPrefix + place)) is not { } goods)
                continue;
            goods.goodsState = GetData(StrConst.DailySourceGoodsStatePrefix + place);
            offered.Add(goods);
        }

        return offered;
    }

    public void SetDailyGoodsList(List<DailyGoods> goods)
    {
        for (var place = 0; place < goods.Count; place++)
            SetDailyGoods(place, goods[place].id, goods[place].goodsState);
    }

    public void SetGoodsStateById(int goodsId, int state)
    {
        for (var place = 0; place < DailyGoodsCount; place++)
            if (GetData(StrConst.DailySourceGoodsPrefix + place) == goodsId)
                SetData(StrConst.DailySourceGoodsStatePrefix + place, state);
    }

    private static void TriggerPlayEvent(object?[]? args)
    {
        const string Event = MyGlobalEventType.UserData_PlayEvent;
        var playEvent = args.Read<PlayEvent>(0, Event);
        var details = new PlayEventDetails(args.Read<int>(1, Event), args?.Length > 2 ? args.Read<int>(2, Event) : null);
        PlayEventCounters.UpdateCounters(playEvent, details);
        // Red dots are shown only at home, so they don't have to be updated in a battle.
        if (GlobalConstData.CompairBattleStatus(BattleEnum.Home))
            RedDotCtr.I.NotifyAll(CounterRedDots);
    }

    private static void RecordLoginDay()
    {
        var days = DailyDataControl.I;
        var today = SevenDailySignControl.GetForeTime(DateTools.GetCurrentTotalSecond_Long());
        var last = days.GetTimeSpan(StrConst.lastLoginTime);
        // If the saved day lies in the future, the device's clock was ahead. Today replaces that day, but isn't counted: the wrong day was counted already.
        if (last - SecondsPerDay > ServerControl.GetCorrectedLocalTime())
            days.SetTimeSpan(StrConst.lastLoginTime, today);
        if (last >= today)
            return;
        days.SetTimeSpan(StrConst.lastLoginTime, today);
        days.AddData(StrConst.loginDay, 1);
    }

    private void SetDailyGoods(int place, int goodsId, int state)
    {
        SetData(StrConst.DailySourceGoodsPrefix + place, goodsId);
        SetData(StrConst.DailySourceGoodsStatePrefix + place, state);
    }
}
