/*
 * Checks that a player's save survives damage, loss, older and newer versions, account switches
 * and a program that ends at a bad moment. The constructor loads a save through LoadSavedData.
 * Each test then changes the data in memory, saves it through CloudSaveManager and usually calls
 * Restart, which drops the memory and loads again from disk. The number of item 1001 mostly serves
 * as the mark that tells which save was loaded, and GetSavedVersion shows which version is
 * recorded for it. The game's managers are singletons, so a test and its helpers share their
 * state.
 */
using Ferrox.Login;
using Ferrox.Net;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class PlayerSaveTests : IDisposable
{
    /// <summary>
    /// The same key names the local file, the pending upload and the entry in the version list. Its
    /// value is "CloudSaveManager", which is why the error expected below names
    /// "CloudSaveManager.txt.damaged".
    /// </summary>
    private const string SaveKey = nameof(CloudSaveManager);

    private readonly GameRun game = new();

    public PlayerSaveTests() => LoadSavedData();

    private static CloudSaveManager CloudSaveManager => CloudSaveManager.Instance;

    /// <summary>
    /// A fresh copy at each call, good for reading only. To change the player's items, write to
    /// userItem_EncryptList itself, as SetGoldCount does.
    /// </summary>
    private static Dictionary<int, int> OwnedItems => UserDataManager.Instance.RunTimeData.userItem_EncryptList.ToDictionary();

    private static string SaveFilePath => Path.Combine(GamePath.Instance.MineGameDataPath, SaveKey + ".txt");

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("short")]
    [InlineData("#PAVIK1#")]
    [InlineData("no Base64!#PAVIK1#")]
    [InlineData("bm8gZ3ppcA==#PAVIK1#")]
    [InlineData("""{"userData":{"UserID":1""")]
    [InlineData("""{"userData":5,"playData":{}}""")]
    public void ADamagedSaveIsKeptAndNothingUploadedUntilTheServerAnswers(string damaged)
    {
        ILoginProcedure.accountType = AccountType.Account;
        SetGoldCount(5);
        CloudSaveManager.SaveToCloud();
        CloudSaveManager.SaveToCloud();
        // This upload is a whole record with 5 gold. It is kept here to play the server's answer
        // at the end.
        var whole = HttpManager.Instance.LoginTransmitter!.PendingUploads[SaveKey];
        Assert.Equal(1, GetSavedVersion());
        // The damaged text goes through the same helper as a real save, so it is the content that
        // can't be loaded. The bytes on disk are remembered to compare them with the copy that is
        // set aside.
        FileCryptoHelper.SaveLocalDataFile(SaveKey, damaged, isOfUser: true);
        var kept = File.ReadAllBytes(SaveFilePath);

        // At the second start, the file itself is intact again.
        for (var start = 0; start < 2; start++)
        {
            Restart();
            ILoginProcedure.accountType = AccountType.Account;
            // Neither the damaged record nor the 5 gold from before may show up: the player starts
            // with nothing until the server answers.
            Assert.Equal(0, OwnedItems[1001]);
            CloudSaveManager.SaveToCloud();
            CloudSaveManager.SaveToCloud();
            // The version -1 means that nobody knows how this data relates to the server's copy.
            // Both saves must leave it so and queue no upload, or an empty player could replace
            // the good copy on the server.
            Assert.Equal((false, -1), (HttpManager.Instance.LoginTransmitter!.PendingUploads.ContainsKey(SaveKey), GetSavedVersion()));
        }

        Assert.Equal(kept, File.ReadAllBytes(SaveFilePath + ".damaged"));
        Assert.Single(game.Errors, static line => line.Contains("CloudSaveManager.txt.damaged"));
        // The answer brings the 5 gold back and ends the waiting, so the very next save is queued
        // for upload again and gets the version 1.
        DataManagerPool.Instance.OnReceiveServerData(SaveKey, whole);
        Assert.Equal(5, OwnedItems[1001]);
        CloudSaveManager.SaveToCloud();
        Assert.Equal((true, 1), (HttpManager.Instance.LoginTransmitter!.PendingUploads.ContainsKey(SaveKey), GetSavedVersion()));
    }

    [Theory]
    [InlineData("damaged")]
    [InlineData(null)]
    public void TheLastIntactSaveReplacesALostOrDamagedSave(string? damaged)
    {
        SetGoldCount(5);
        CloudSaveManager.SaveToCloud();
        // This start finds the save with 5 gold intact. The 6 gold are saved only afterwards, so
        // the test expects 5 and not 6 once the file is spoiled.
        Restart();
        SetGoldCount(6);
        CloudSaveManager.SaveToCloud();
        // Null stands for the lost file. The other case writes plain text without
        // FileCryptoHelper, so the file isn't even in the form that the helper writes.
        if (damaged is null)
            File.Delete(SaveFilePath);
        else
            File.WriteAllText(SaveFilePath, damaged);
        // The server may have a newer save than this copy, so the copy gets the version -1. Even if the game ends before it saves, the next start must find
        // this version.
        for (var start = 0; start < 2; start++)
        {
            Restart();
            Assert.Equal((5, -1), (OwnedItems[1001], GetSavedVersion()));
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("not a record")]
    [InlineData("""{"userData":{"UserID":[]}}""")]
    public void AnUnusableServerCopyDoesNotReplaceTheLocalSave(string answer)
    {
        SetGoldCount(5);
        CloudSaveManager.SaveToCloud();
        CloudSaveManager.SaveToCloud();
        Assert.Equal(1, GetSavedVersion());
        ILoginProcedure.accountType = AccountType.Account;
        // The answer can't be loaded, so the 5 gold must stay in memory. The restart then shows
        // that the file on disk was not replaced either.
        DataManagerPool.Instance.OnReceiveServerData(SaveKey, answer);
        Assert.Equal(5, OwnedItems[1001]);
        Restart();
        Assert.Equal(5, OwnedItems[1001]);
        // The refused answer is not thrown away but stored unchanged under its own name beside the
        // save.
        Assert.Equal(answer, FileCryptoHelper.ReadLocalDataFile(SaveKey + "_server", isOfUser: true));
    }

    [Fact]
    public void ALostSaveFileIsNotTakenForANewPlayer()
    {
        CloudSaveManager.SaveToCloud();
        File.Delete(SaveFilePath);
        // The first start finds no file. The second one must still know that a save was lost,
        // although the first may have left new files behind.
        Restart();
        Restart();
        ILoginProcedure.accountType = AccountType.Account;
        CloudSaveManager.SaveToCloud();
        Assert.Equal((false, -1), (HttpManager.Instance.LoginTransmitter!.PendingUploads.ContainsKey(SaveKey), GetSavedVersion()));
    }

    [Fact]
    public void TwoAccountsNeverMix()
    {
        SetGoldCount(5);
        CloudSaveManager.SaveToCloud();
        UserDataManager.Instance.UserNickName = "first";
        ChangeAccount("42");
        // A new account starts with its number as the name and without the gold of the player
        // before it.
        Assert.Equal(("42", 0), (UserDataManager.Instance.UserNickName, OwnedItems[1001]));
        SetGoldCount(6);
        CloudSaveManager.SaveToLocal();
        ChangeAccount("");
        Assert.Equal(5, OwnedItems[1001]);
        ChangeAccount("42");
        Assert.Equal(("42", 6), (UserDataManager.Instance.UserNickName, OwnedItems[1001]));

        static void ChangeAccount(string user)
        {
            // The order matters: the old player is left first, then the ID and the path change,
            // and only then is the new player's data loaded. The state is Start during all this
            // and becomes Success at the end.
            CloudSaveManager.OnSwitchAccount();
            LoginControl.I.SwitchSuccessState = SwitchState.Start;
            GlobalData.LoginUserID = user;
            LoginControl.I.useInfo.Uid = user.Length > 0 ? long.Parse(user) : 0;
            GamePath.Instance.FindMineGamePath();
            // The data stores still hold the player who leaves, so this save must not be taken for the new player's.
            CloudSaveManager.SaveToCloud();
            CloudSaveManager.UpdataData(fromServer: false);
            LoginControl.I.SwitchSuccessState = SwitchState.Success;
        }
    }

    /// <summary>
    /// After the version come the expected number of item 72002, BeatAllBossCount_,
    /// GuideGroupState_15 and ExploreSave. The saved record is otherwise the same, so the rows show
    /// which conversions a version still needs: 1902 gets 150 of item 72002 and 1903 none, the 4
    /// beaten bosses are kept from 1999 but not at 1903, and only 2000 keeps "far" and leaves the
    /// guide at 0.
    /// </summary>
    [Theory]
    [InlineData(1902, 150, 0, 3, "")]
    [InlineData(1903, 0, 0, 3, "")]
    [InlineData(1999, 0, 4, 3, "")]
    [InlineData(2000, 0, 4, 0, "far")]
    public void OlderSavesAreBroughtUpToDate(int version, int newItems, int beatenBosses, int guide, string exploration)
    {
        MissionDictionary.Instance.TempInit("""{"id":1001}""");
        var saved = $$"""
            {"GameVersion":{{version}},"VersionSaveTime":7,"userData":{"UserID":1,"userItemList":[{"ID":71002,"Num":3}]},
            "setData":{"stringIntKVList":[{"n":"BeatAllBossCount_","v":4}]},
            "playData":{"stringIntKVList":[{"n":"P_Mission_Pass_1001","v":2},{"n":"P_Mission_Play_1001","v":9},{"n":"MissionStar_BeHit1001","v":1}]},
            "ExploreSave":"far"}
            """;
        FileCryptoHelper.SaveLocalDataFile(SaveKey, saved, isOfUser: true);
        // If something is saved while a record is only half loaded, that must not replace the whole record.
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, static _ => CloudSaveManager.SaveToCloud());
        CloudSaveManager.LoadSaveData(null);
        Assert.Equal(saved, FileCryptoHelper.ReadLocalDataFile(SaveKey, isOfUser: true));

        var (settings, progress) = (SetDataManager.Instance, PlayDataManager.Instance);
        Assert.Equal((newItems, 3), (UserDataManager.Instance.RunTimeData.UserItemDic.GetValueOrDefault(72002), OwnedItems[71002]));
        Assert.Equal(
            (beatenBosses, guide, exploration),
            (settings.GetData("BeatAllBossCount_"), settings.GetData("GuideGroupState_15"), ExploreDataManager.ExploreSave));
        // The mission counters move to shorter keys in each tested version: the pass count 2 goes
        // to P_M11001 and the star 1 to P_MS31001. The old keys are gone, and the 9 plays are
        // dropped.
        Assert.Equal(
            (2, 1, 0, 0),
            (progress.GetData("P_M11001"), progress.GetData("P_MS31001"), progress.GetData("P_Mission_Pass_1001"), progress.GetData("P_Mission_Play_1001")));
        CloudSaveManager.SaveToCloud();
        var next = CloudSaveManager.CloudData_Save.Create(FileCryptoHelper.ReadLocalDataFile(SaveKey, isOfUser: true))!;
        // The record has no CreateVersion, so its GameVersion is taken. VersionSaveTime counts on
        // from 7 to 8 at version 2000 and begins again at 1 for the older ones.
        Assert.Equal((version, version, version == 2000 ? 8 : 1), (next.CreateVersion, next.GameVersion, next.VersionSaveTime));
    }

    [Fact]
    public void ASaveOfANewerVersionIsCopiedBeforeItIsOverwritten()
    {
        const string Newer = """{"GameVersion":2001,"userData":{"UserID":1},"playData":{},"news":"much"}""";
        FileCryptoHelper.SaveLocalDataFile(SaveKey, Newer, isOfUser: true);
        for (var start = 0; start < 3; start++)
        {
            Restart();
            // The first program ends before it saves anything.
            if (start > 0)
                CloudSaveManager.SaveToCloud();
        }

        // The first start saves nothing, so the second finds the newer record again. It must still
        // be copied just once, which is why the second name reads as empty.
        Assert.Equal(
            (Newer, ""),
            (FileCryptoHelper.ReadLocalDataFile(SaveKey + "_aside1", isOfUser: true), FileCryptoHelper.ReadLocalDataFile(SaveKey + "_aside2", isOfUser: true)));
        Assert.Equal(2000, CloudSaveManager.CloudData_Save.Create(FileCryptoHelper.ReadLocalDataFile(SaveKey, isOfUser: true))!.GameVersion);
    }

    [Fact]
    public void VersionRewardsArePaidOnceToEarlierPlayers()
    {
        FileCryptoHelper.SaveLocalDataFile(SaveKey, """{"CreateVersion":1900,"GameVersion":2000}""", isOfUser: true);
        CloudSaveManager.LoadSaveData(null);
        // The player began with 1900 and now has 2000. Reward 1 fits, reward 2 is only for players
        // who began by 1800, and reward 3 belongs to version 2001, which isn't reached yet.
        foreach (var (id, version, latestBegin) in ((int, int, int)[])[(1, 2000, 1950), (2, 2000, 1800), (3, 2001, 1950)])
            VersionRewardDictionary.Instance.TempInit(
                $$"""{"id":{{id}},"versionID":{{version}},"playerVersion":{{latestBegin}},"rewards":[7,5],"trans":[8,1,7,10]}""");
        TestRows.AddRows(STRItemDictionary.Instance, """{"id":7,"Type":2}""", """{"id":8,"Type":2}""");
        8.GiveToPlayer(2);
        var offer = new VersionManager();
        offer.CheckVerionReward();
        Assert.Equal([1], offer.versionRewards);
        offer.GetVersionReward();
        offer.CheckVerionReward();
        Assert.Empty(offer.versionRewards);
        TempDataManager.Instance.ObtainSaveData();
        // The reward gives 5 of item 7, and each of the 2 held items 8 is exchanged for 10 more: 5
        // + 2 * 10 = 25, with no item 8 left.
        Assert.Equal((25, 0), (OwnedItems[7], OwnedItems[8]));
    }

    [Fact]
    public void AClaimAndItsRewardAreSavedTogether()
    {
        AddTableRows();
        TempDataManager.Instance.AddTempPackages(new UserItemData(1001, 3));
        PlayDataManager.Instance.SetData("IsClaimed", 1);
        TempDataManager.Instance.AddTempPackages(new UserItemData(1001, 5));
        // The claim lies between two payments of 3 and 5, so a claim that was saved must come with
        // all 8. If nothing was saved, both values are false, and that passes too.
        AssertClaimedOnlyIfPaid(static () => (PlayDataManager.Instance.GetData("IsClaimed") == 1, OwnedItems[1001] == 8));

        // The level is beyond the row 200001, so that row's reward is due. It is paid by mail, so
        // here a single mail counts as the payment.
        SetDataManager.Instance.SetData("EndlessLevelID_", 200002);
        ChallengeControl.I.EndlessRewardsMail();
        AssertClaimedOnlyIfPaid(
            static () => (ChallengeControl.I.GetEndlessUnGetedRwdIDLst().Count == 0, TempDataManager.Instance.GetUserMailData().Count == 1));

        // Wherever the program ends, it must have saved both the claim and the payment, or neither.
        void AssertClaimedOnlyIfPaid(Func<(bool IsClaimed, bool IsPaid)> find)
        {
            Restart();
            // The new run needs the table rows again before the saved packages are handed out.
            AddTableRows();
            TempDataManager.Instance.ObtainSaveData();
            var (isClaimed, isPaid) = find();
            Assert.Equal(isClaimed, isPaid);
        }

        static void AddTableRows()
        {
            TestRows.AddRows(STRItemDictionary.Instance, """{"id":1001,"Type":2}""");
            TestRows.AddRows(EndlessRewardDictionary.Instance, """{"id":200001,"rewardLst":[1001,20]}""");
            TestRows.AddRows(JumpUICheckDictionary.Instance, """{"id":61,"EnumCount":60,"LevelLimit":0}""");
        }
    }

    [Fact]
    public void ANewNameMustDifferAndNotBeEmpty()
    {
        UserDataManager.Instance.UserNickName = "Ada";
        // Spaces around a name don't count, so " Ada " equals the current name and is refused. A
        // different case is enough for a new name.
        Assert.Equal([false, false, true], ((string[])[" Ada ", "  ", "ada"]).Select(UserDataManager.Instance.CheckName));
        Assert.Equal(1, UserDataManager.Instance.GetUserAvatar());
        UserDataManager.Instance.SetUserAvatar(7);
        Assert.Equal(7, UserDataManager.Instance.GetUserAvatar());
    }

    /// <summary>
    /// Writes past the game's own item methods, so a test decides by itself when this is saved.
    /// </summary>
    private static void SetGoldCount(int count) => UserDataManager.Instance.RunTimeData.userItem_EncryptList[1001] = count;

    private static int GetSavedVersion()
    {
        // Gives -1 if there is no list or no entry for the save, and also if -1 itself is
        // recorded. The tests treat these cases alike.
        var versions = JsonFieldSerializer.Read<List<DataVersionRecord>>(FileCryptoHelper.ReadLocalDataFile("GameDataVer", isOfUser: true));
        return versions?.Find(static one => one.dataKey == SaveKey)?.versionNumber ?? -1;
    }

    /// <summary>
    /// Repeats the steps of a game start. The path must be found before LoadSaveData, which reads
    /// the save and therefore comes last.
    /// </summary>
    private static void LoadSavedData()
    {
        AppSetting.MineGameName = "Proj_pavik";
        UserDataPrefs.OnInit();
        GamePath.Instance.FindMineGamePath();
        HttpManager.Instance.Init("", null);
        DataManagerPool.Instance.OnInit();
        LoginControl.I.SwitchSuccessState = SwitchState.Success;
        CloudSaveManager.LoadSaveData(null);
    }

    /// <summary>
    /// Ends the run without saving, so whatever a test has not saved is lost. The account type must
    /// be set again afterwards where a test needs it.
    /// </summary>
    private void Restart()
    {
        game.Restart();
        LoadSavedData();
    }
}
