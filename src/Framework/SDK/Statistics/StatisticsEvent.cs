namespace CommonGameModule.Statistics;

/// <summary>The keys of counters. A feature may use further numbers.</summary>
public static class StatisticsEvent
{
    public const int None = 0;

    /// <summary>The present time in milliseconds. Its change is reported every second.</summary>
    public const int Date = 10000;

    public const int AddUpInsertTimes = 10001;
    public const int AddUpADTimes = 10002;
    public const int AddUpRecharge = 10003;
    public const int TodayInsert = 10004;
    public const int TodayAD = 10005;
    public const int TodayRecharge = 10006;

    /// <summary>How many items the player has used. Like ItemsGet, this is counted for each item separately.</summary>
    public const int ItemsConsume = 10007;

    public const int ItemsGet = 10008;
    public const int TodayItemsConsume = 10009;
    public const int TodayItemsGet = 10010;
    public const int Lv = 10011;
    public const int LvUpgrade = 10012;
    public const int Chapter = 10015;
    public const int TodayArrChapter = 10016;

    /// <summary>How much the player has bought, counted for each store separately.</summary>
    public const int StoreBuyTimes = 10017;

    /// <summary>How much the player has bought, counted for each product separately.</summary>
    public const int BuyShopTimes = 10018;

    /// <summary>Counted for each product separately.</summary>
    public const int ShopRefreshADTimes = 10019;
    public const int possessItem = 10020;
    public const int LimitTaskActDayComplete = 10021;

    /// <summary>The hour of the present time.</summary>
    public const int HourInDaily = 10500;

    /// <summary>The day of the week, from 0 for Sunday.</summary>
    public const int DayInWeekly = 10501;

    public const int DayInMonthly = 10502;
    public const int LaterWarmUpMinute = 10600;
    public const int BeforeUnlockMinute = 10700;

    /// <summary>Seconds since the start of the program.</summary>
    public const int AddUpOnlineTime = 10800;

    public const int TodayOnlineTime = 10801;

    /// <summary>Days since the first start.</summary>
    public const int LaunchLoginDays = 10900;

    /// <summary>The number of days on which the player has played.</summary>
    public const int AddUpLoginDays = 10901;

    public const int LoginTimes = 10902;

    /// <summary>How often an activity has started, counted for each activity separately.</summary>
    public const int ActivityLaunchTimes = 20000;

    public const int ActivityLaunchArrDays = 20001;
    public const int PassPortLv = 20100;
    public const int PassPortGetReward = 20101;
    public const int BoxOpenTimes = 20300;
    public const int LimitTaskLaunchTime = 29000;
    public const int DonateItem = 30001;
    public const int FBComplete = 30002;
}
