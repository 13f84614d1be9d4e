/*
 * Starts a game from a saved record full of wrong types, unknown IDs and numbers out of range, and
 * checks what is left of it after loading. The record is written as the user's local data file
 * while the run is being prepared, so that the game's own loading code meets it. The test compares
 * the loaded data, the logged errors and the countdowns with the expected ones, then restarts to
 * see that the repaired state can be loaded and played again.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class InvalidSaveTests : IDisposable
{
    /// <summary>
    /// The text is well-formed JSON, so that loading gets as far as the single values. Valid
    /// entries, such as 70 of item 1002, stand among the broken ones and must survive them.
    /// </summary>
    private const string InvalidSave = """
        {"CreateVersion":"first","GameVersion":1950,"VersionSaveTime":-7,
        "setData":{"lastEnergyRecovryTime":{},"stringIntKVList":[5,
            {"n":"WingmanLevel_1","v":999},{"n":"WingmanStar_1","v":-3},{"n":"WingmanLevel_99","v":5},{"n":"CurrentUseWingman","v":55},
            {"n":"Slot_0","v":-7},{"n":"Slot_1","v":100000},{"n":"SetShip1","v":12345},{"n":"SetPilot1","v":-1},
            {"n":"EM_0","v":77},{"n":null,"v":3},{"n":7,"v":3}]},
        "userData":{"UserID":1,"UserNickName":"Ada",
            "userItem_EncryptList":[{"ID":1001,"Num":-5},{"ID":1002,"Num":70},{"ID":1000,"Num":"many"},{"ID":98,"Num":3},null,"nothing"],
            "userShipList":[{"ShipID":50002,"Star":99,"Level":2},{"ShipID":50001,"Star":1,"Level":2147483647},{"ShipID":97,"Star":1,"Level":1},false],
            "userEquipmentDataList":[{"EQID":1,"ConfigID":10101,"ExtraEP":"none","Level":999},{"EQID":2,"ConfigID":96}],
            "userPilotDataList":[{"PilotID":1,"Star":-4,"Level":5},{"PilotID":2,"Star":2,"Level":100000},{"PilotID":95,"Star":1,"Level":1}]},
        "playData":{"stringIntKVList":[
            {"n":"FirstPlayGame","v":1},{"n":"P_M21001","v":99},{"n":"P_M21002","v":-4},{"n":"LastPlanet","v":-9},
            {"n":"MiLevel","v":100000},{"n":"A_PilotCount","v":[2]},{"n":"OnlineTime","v":-1}]},
        "dailyData":{"stringIntKVList":[{"n":"Daily_ShipLevelUpADCount_S","v":-2147483648}],
            "TimeSpan_Keys":["lastLoginTime",8],"TimeSpan_Values":[99999999999999999999,"soon"]},
        "tempData":{"userTempPackageList":[{"mItemID":94,"mItemNum":1},{"mItemID":1002,"mItemNum":-5},null],"userMailData":[null,{"id":"x"}]},
        "countdownData":{"userCDDataList":[
            {"CDKey":"CD_TimeRefreshZero","EndTime":-9223372036854775808,"MsgKey":"CD_TimeRefreshZero","CDType":1,"CircleInterval":86400},
            {"CDKey":"CD_TimeRefreshFour","EndTime":5,"MsgKey":"CD_TimeRefreshFour","CDType":1},
            {"CDKey":"late","EndTime":-5,"MsgKey":"late"},9]},
        "ExploreSave":5}
        """;

    // A part of each message that the game logs about an invalid value.
    private static readonly string[] ExpectedErrors =
    [
        "'first'", "'{'", "'5'", "'7'", "'many'", "'nothing'", "'false'", "'none'", "'['", "'8'", "'soon'", "'x'", "'9'", "'5'",
        "-5 for the count of item 1001", "item 98,", "99 for the star of ship 50002", "2147483647 for the level of ship 50001", "ship 97,",
        "999 for the level of equipment 1", "equipment 96,", "-4 for the star of pilot 1", "100000 for the level of pilot 2", "pilot 95,",
        "reward of 1 of item 94", "reward of -5 of item 1002", "'CD_TimeRefreshFour'", "star -3 and level 20 for wingman 1",
        "level -7 for slot 0", "level 100000 for slot 1", "military rank 999",
    ];

    private readonly PlayerRun player = new(prepare: static () =>
    {
        // The game name, the preferences and the path come before the write, because the file's
        // place depends on them.
        AppSetting.MineGameName = "Proj_pavik";
        UserDataPrefs.OnInit();
        GamePath.Instance.FindMineGamePath();
        FileCryptoHelper.SaveLocalDataFile(nameof(CloudSaveManager), InvalidSave, isOfUser: true);
    });

    public void Dispose() => player.Dispose();

    [Fact]
    public void EachInvalidSavedValueIsLoggedAndTheRestIsKept()
    {
        var has = UserDataManager.Instance.RunTimeData;
        // A negative or unreadable count becomes 0, but item 98 keeps its 3 although its ID is
        // logged as an error.
        Assert.Equal(["1001=0", "1002=70", "1000=0", "98=3"], has.userItem_EncryptList.Select(static item => $"{item.Key}={item.Value}"));
        // Numbers are moved to the nearest limit: star 99 becomes 10, and level 2147483647 becomes
        // the highest ship level. The unknown ship 97 is dropped.
        Assert.Equal(
            ["50002=10*2", $"50001=1*{PlayDataManager.Instance.GetShipFinalLevel()}"],
            has.UserShipDic.Values.Select(static ship => $"{ship.ShipID}={ship.Star}*{ship.Level}"));
        // Star -4 rises to 1 and level 100000 falls to 25; the unknown pilot 95 is dropped.
        Assert.Equal(["1=1*5", "2=2*25"], has.UserPilotDic.Values.Select(static pilot => $"{pilot.PilotID}={pilot.Star}*{pilot.Level}"));
        Assert.Equal(
            ("Ada", 20, 1002),
            (has.UserNickName, WingmanControl.I.GetWingmanLevel(1), PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal)));
        // Each error is replaced by the first expected part that it contains, so the comparison
        // covers number and order. An error without a match stays whole and shows up in the
        // failure message.
        Assert.Equal(ExpectedErrors, player.Game.Errors.Select(static error => Array.Find(ExpectedErrors, error.Contains) ?? error));
        var day = TimeSpan.FromDays(1).TotalSeconds;
        Assert.InRange(CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_TimeRefreshZero), 1, day);
        Assert.InRange(CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_TimeRefreshFour), 1, 2 * day);
        // A copy of the whole record is kept, so that what was left out can still be found.
        Assert.Equal(InvalidSave, FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager) + "_unfitting", isOfUser: true));

        // The restart loads what the game itself made of the record.
        player.CloseAndRestart();
        Assert.True(PlayerShipControl.I.IsCanFight());
    }
}
