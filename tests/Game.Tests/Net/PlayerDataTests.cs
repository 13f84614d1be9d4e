/*
 * Plays logins against a local test service and breaks chosen requests, to see that progress is
 * neither lost nor given to a wrong account. PrepareDevice builds a history from a list of steps,
 * StartDevice starts the game, with a failure if one is named, and the test then compares the
 * value under ProgressKey. A failure is the pair failingRequestPath and failureKind:
 * InterceptAnswer applies it in the service, ApplyFailureAndCheckProgramEnd in the game, and both
 * set hasFailed. Static members such as PlayDataControl.I belong to the game started last, so a
 * device must be started before its values are read or saved.
 */
using Ferrox.Login;
using Ferrox.Net;
using Ferrox.WebRequest;
using Pavik.LocalService;
using Pavik.LocalService.Tests;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests that the player's progress survives logins that go wrong, with the whole game.</summary>
public sealed class PlayerDataTests : IAsyncLifetime
{
    private const string ProgressKey = "P_Test";

    // How the program or the game ends during a login. With "killed", it ends when the answer comes; with the other three, before the answer comes.
    private static readonly string[] ProgramEndKinds = ["killed", "unheard", "closed", "restarted"];

    private readonly List<PlayerRun> devices = [];
    private TestService service = null!;
    private string failingRequestPath = "";
    private string failureKind = "";
    /// <summary>
    /// Set by the service's thread while the game's thread waits for it in
    /// ApplyFailureAndCheckProgramEnd, hence volatile. It tells a test that the chosen failure
    /// really happened.
    /// </summary>
    private volatile bool hasFailed;

    public async ValueTask InitializeAsync() => service = await TestService.Start(settings => settings with { InterceptAnswer = InterceptAnswer });

    public async ValueTask DisposeAsync()
    {
        DisposeDevices();
        await service.DisposeAsync();
    }

    /// <param name="before">What happened before: logins, and the progress that was saved on this device and on another one.</param>
    /// <param name="failures">The requests that go wrong, and how, each in a login of its own.</param>
    /// <param name="own">The progress that the device has without the account.</param>
    /// <param name="final">The progress that device and account have after the next login.</param>
    [Theory]
    [InlineData("", "nowTime silent, login killed, version closed, uploaded refused, uploaded silent, uploaded cut, uploaded restarted", 0, 0)]
    [InlineData("offline 5",
        "login cut, version restarted, update refused, update cut, update killed, update unheard, update closed, update restarted, "
        + "uploaded killed, uploaded unheard, uploaded restarted", 5, 5)]
    [InlineData("offline 5, killed update, offline 6", "version refused", 6, 6)]
    [InlineData("login, 5", "login restarted, version refused, version cut, version killed", 5, 5)]
    [InlineData("login, 5, offline 6", "update silent, update cut, update killed, update unheard, update closed", 6, 6)]
    [InlineData("login, 5, other 7", "version silent, get refused, get killed, get restarted", 5, 7)]
    [InlineData("login, 5, other 7, offline 6", "login silent, get silent, get cut, get closed", 6, 7)]
    [InlineData("login, 5, offline 6, damage GameDataVer, 7", "update cut, update restarted", 7, 7)]
    [InlineData("login, 5, other 7, offline 6, damage GameDataVer", "get cut", 6, 7)]
    [InlineData("login, 5, damage CloudSaveManager", "nowTime refused, get cut, get killed, get restarted", 0, 5)]
    [InlineData("other 7", "login refused, version restarted, get silent, get cut, get restarted", 0, 7)]
    public void ProgressSurvivesEveryKindOfFailedLogin(string before, string failures, int own, int final)
    {
        // Each failure gets a new device and an account name of its own, such as "ann update cut",
        // so the service holds no progress from the failure before.
        foreach (var failure in failures.Split(", "))
        {
            var (path, kind) = (failure.Split(' ')[0], failure.Split(' ')[1]);
            var what = $"'{before}', then {failure}";
            var device = PrepareDevice(before, "ann " + failure);
            StartDevice(device, path, kind);
            // Without this check, a request that the login does not make would let the case pass
            // untested.
            Assert.True(hasFailed, what);
            // When the program ends there is no login result, so the game is started again offline
            // and shows what the device itself has kept. Otherwise the login must have failed,
            // except at "uploaded", where it counts as a success.
            if (ProgramEndKinds.Contains(kind))
                EndAndStartOffline(device, kind);
            else
                Assert.True(LoginControl.I.SwitchSuccessState == (path == "uploaded" ? SwitchState.Success : SwitchState.Fail), what);
            Assert.False(DataManagerPool.DisableGlobalSave, what);
            // The break can come before or after the device takes over the account's data, so both
            // values are right here: after "login, 5, other 7" it may be 5 or 7, but after the
            // good login below it must be 7.
            Assert.True(PlayDataControl.I.GetData(ProgressKey) is var now && (now == own || now == final), $"{what}: {now}");

            StartDevice(device);
            Assert.True(LoginControl.I.SwitchSuccessState == SwitchState.Success, what);
            Assert.True(PlayDataControl.I.GetData(ProgressKey) == final, $"{what}, then a good login: {PlayDataControl.I.GetData(ProgressKey)}");
            device.Game.RunFrames(20);
            QuitAndAssertNoLocalChanges(what);
            DisposeDevices();
        }
    }

    /// <param name="here">Missions won on the device that logs in last.</param>
    /// <param name="there">Missions won on the other device, which has saved far more often.</param>
    [Theory]
    [InlineData(2, 1, 6, 7)]
    [InlineData(1, 2, 7, 6)]
    [InlineData(1, 1, 7, 6)]
    public void TheSaveWithMoreProgressIsKeptAndTheOtherSetAside(int here, int there, int final, int aside)
    {
        // Both devices start from 5 and then part: the other saves 7 to the account, while this
        // one, offline because nowTime is refused, saves 6 locally. Missions decide, not the
        // number of saves: 2 against 1 keeps the 6 despite the other's twenty saves, and at 1
        // against 1 the account's 7 stays.
        var device = PrepareDevice("login, 5", "ann");
        var other = AddDevice("ann");
        StartDevice(other);
        WinMissions(there);
        SaveProgress(other, 7, times: 20);
        StartDevice(device, "nowTime", "refused");
        WinMissions(here);
        SaveProgress(device, 6, times: 1);

        StartDevice(device);
        Assert.Equal((final, SwitchState.Success), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState));
        // The losing save is not thrown away but written to a file of the user with the suffix
        // _aside1, and a tip tells the player.
        var copy = CloudSaveManager.CloudData_Save.Create(FileCryptoHelper.ReadLocalDataFile(nameof(CloudSaveManager) + "_aside1", isOfUser: true))!;
        Assert.Contains(copy.playData!.stringIntKVList!, entry => entry.n == ProgressKey && entry.v == aside);
        device.Game.RunUntil(static () => WindowActions.FindWindow<UniversalTipUI>() is not null);
        Assert.Equal(FerroxLang.Get("FX.SavedDataParted"), WindowActions.FindWindow<UniversalTipUI>()!.Get<Text>("TipsText").Content);
        QuitAndAssertNoLocalChanges("parted");

        static void WinMissions(int missions)
        {
            for (var mission = 1; mission <= missions; mission++)
                PlayDataManager.Instance.SetMissionFinishState(1000 + mission, MissionFinishState.Pass);
        }
    }

    [Fact]
    public void AnUploadWithoutAnswerIsNotTakenForAnotherDevice()
    {
        var device = PrepareDevice("login, 5, offline 6", "ann");
        // With "cut" the service has handled the upload and just its answer is lost, so the
        // account is ahead of what the device knows. The next login must recognise that version as
        // the device's own; otherwise it would set a copy aside.
        StartDevice(device, "update", "cut");
        SaveProgress(device, 8, times: 2);
        StartDevice(device);
        Assert.Equal((8, SwitchState.Success), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState));
        Assert.Empty(Directory.GetFiles(device.Game.DataFolder, "*_aside*", SearchOption.AllDirectories));
    }

    [Fact]
    public void TheCopyOfADataFolderWithMoreProgressIsKept()
    {
        var device = PrepareDevice("login, 5", "ann");
        var copy = AddDevice("ann");
        // After this the copy has the same files as the first device, so nothing stored tells them
        // apart. The copy wins a mission and saves once, the first saves twenty times offline; the
        // mission must outweigh the saves, and the 6 is set aside.
        CopyFolder(device.Game.DataFolder, copy.Game.DataFolder);
        StartDevice(copy);
        PlayDataManager.Instance.SetMissionFinishState(1001, MissionFinishState.Pass);
        SaveProgress(copy, 7, times: 1);

        StartDevice(device, "nowTime", "refused");
        SaveProgress(device, 6, times: 20);
        StartDevice(device);
        Assert.Equal((7, SwitchState.Success), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState));
        Assert.NotEmpty(Directory.GetFiles(device.Game.DataFolder, "*_aside*", SearchOption.AllDirectories));
    }

    /// <param name="damaged">What the player finds damaged after playing offline.</param>
    [Theory]
    [InlineData("GameDataVer")]
    [InlineData("UserData")]
    [InlineData("DeviceId")]
    [InlineData("DeviceId GameDataVer")]
    [InlineData("DeviceId LoginUserInfo")]
    [InlineData("DeviceId LoginUserInfo GameDataVer")]
    public void NoDamagedFileCostsProgress(string damaged)
    {
        var device = PrepareDevice($"login, 5, offline 6, damage {damaged}", "");
        // Taken from the running game, because the damage has touched just the files. The last
        // check needs it: a tourist who was given a new account would show another id.
        var user = GlobalData.LoginUserID;
        StartDevice(device, "update", "cut");
        Assert.Equal((6, SwitchState.Fail), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState));
        StartDevice(device);
        Assert.Equal((6, SwitchState.Success, user), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState, $"{LoginControl.I.Uid}"));
        device.Game.RunFrames(20);
        QuitAndAssertNoLocalChanges(damaged);
    }

    /// <summary>
    /// The values are the first user, the account changed to, the failing request and its kind, the
    /// progress after the change, and the progress once the first user is back. A tourist's 5 moves
    /// to a new account and leaves the tourist 0, but a known account keeps its own 7 and the
    /// tourist the 5. An account's progress does not move: "ann" to "new" gives 0, then 5 again.
    /// With "bind" and "killed" the service has already bound the account, so the result is as
    /// without a failure.
    /// </summary>
    [Theory]
    [InlineData("", "new", "", "", 5, 0)]
    [InlineData("", "known", "", "", 7, 5)]
    [InlineData("ann", "new", "", "", 0, 5)]
    [InlineData("", "new", "login", "refused", 5, 5)]
    [InlineData("", "new", "bind", "refused", 5, 5)]
    [InlineData("", "new", "bind", "cut", 5, 5)]
    [InlineData("", "known", "version", "refused", 5, 5)]
    [InlineData("ann", "known", "get", "cut", 5, 5)]
    [InlineData("ann", "known", "get", "closed", 5, 5)]
    [InlineData("ann", "known", "get", "restarted", 5, 5)]
    [InlineData("", "new", "bind", "killed", 5, 0)]
    [InlineData("ann", "new", "uploaded", "restarted", 0, 5)]
    public void NoAccountGetsTheDataOfAnother(string user, string next, string path, string kind, int now, int later)
    {
        PrepareDevice("login, 7", "known");
        var device = AddDevice(user);
        StartDevice(device);
        SaveProgress(device, 5, times: 1);

        SetFailure(path, kind);
        ChangeAccount(device, next);
        if (ProgramEndKinds.Contains(kind))
            EndAndStartOffline(device, kind);
        SetFailure("", "");
        Assert.Equal((now, false), (PlayDataControl.I.GetData(ProgressKey), DataManagerPool.DisableGlobalSave));
        SaveProgress(device, now, times: 1);
        // After an ended program the game runs offline, so its last save is still a local change
        // until the next login.
        if (!ProgramEndKinds.Contains(kind))
            QuitAndAssertNoLocalChanges("The account changed");
        StartDevice(device);
        Assert.Equal(now, PlayDataControl.I.GetData(ProgressKey));

        SaveOrDeleteLoginUser(user);
        StartDevice(device);
        Assert.Equal((later, SwitchState.Success), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState));
    }

    /// <param name="kind">How the tourist's way to an account goes wrong.</param>
    [Theory]
    [InlineData("refused")]
    [InlineData("cut")]
    [InlineData("unheard")]
    public void AFailedAccountChangeCanBeRepeatedWithoutLosingProgress(string kind)
    {
        var device = PrepareDevice("login, 5", "");
        // With "cut" and "unheard" the service has handled the binding though the game does not
        // know it, so the second try below must also work for an account that is already bound.
        SetFailure("bind", kind);
        ChangeAccount(device, "new");
        SetFailure("", "");
        if (ProgramEndKinds.Contains(kind))
            StartDevice(device);
        Assert.Equal(5, PlayDataControl.I.GetData(ProgressKey));
        SaveProgress(device, 6, times: 1);

        ChangeAccount(device, "new");
        Assert.Equal((6, SwitchState.Success), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState));
        QuitAndAssertNoLocalChanges("The account is new");
        SaveOrDeleteLoginUser("");
        StartDevice(device);
        Assert.Equal((0, SwitchState.Success), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState));
    }

    [Theory]
    [InlineData("offline 5", "CloudSaveManager", 5)]
    [InlineData("login, 5, offline 6", "GameDataVer", 1)]
    public void ALoginFailsWhileTheSavedDataCannotBeRead(string before, string held, int final)
    {
        var device = PrepareDevice(before, "ann");
        // FileShare.None keeps the game from opening the file during this start. With
        // CloudSaveManager held, the 1 saved afterwards must not replace the 5; with GameDataVer
        // held, it counts as newer progress and replaces the 6.
        using (new FileStream(Path.Combine(GamePath.Instance.MineGameDataPath, held + ".txt"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            StartDevice(device);
        Assert.Equal(SwitchState.Fail, LoginControl.I.SwitchSuccessState);
        SaveProgress(device, 1, times: 1);
        StartDevice(device);
        Assert.Equal((final, SwitchState.Success), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState));
    }

    [Fact]
    public void ProgressSurvivesALoginOnAnotherDeviceAndARestart()
    {
        var device = PrepareDevice("login, 5", "ann");
        LogInElsewhere("ann");
        // The login elsewhere has made this device's login invalid, which the game learns while it
        // saves. The 7 saved after that must survive on the device until the restart logs in
        // again.
        SaveProgress(device, 6, times: 2);
        Assert.True(ILoginProcedure.IsLoginInvalid);
        SaveProgress(device, 7, times: 1);

        RestartGame(device);
        Assert.Equal((7, SwitchState.Success), (PlayDataControl.I.GetData(ProgressKey), LoginControl.I.SwitchSuccessState));
        device.Game.RunFrames(20);
        QuitAndAssertNoLocalChanges("restarted");
    }

    /// <param name="refused">The request at which the first try fails.</param>
    [Theory]
    [InlineData("nowTime")]
    [InlineData("login")]
    public void ALoginEndedByAnotherDeviceCanBeRenewedInTheSettings(string refused)
    {
        var device = PrepareDevice("login, 5", "ann");
        device.Game.RunUntil(static () => HomeArrival.IsHomeReady);
        FerroxEntry.GetModule<UIModule>().Show<SetUI>();
        device.Game.RunUntil(static () => WindowActions.FindWindow<SetUI>() is not null);
        // The button is hidden while the login is valid, and must appear once saving has shown
        // that it no longer is.
        Assert.False(WindowActions.FindWindow<SetUI>()!.Get("btnLogin").ActiveSelf);
        LogInElsewhere("ann");
        SaveProgress(device, 6, times: 2);
        Assert.Equal(
            (true, "login"),
            (WindowActions.FindWindow<SetUI>()!.Get("btnLogin").ActiveSelf, WindowActions.FindWindow<SetUI>()!.Get<LocalisedText>("BtnLoginText").Key));

        SetFailure(refused, "refused");
        device.Game.Press<SetUI>("btnLogin");
        device.Game.RunUntil(static () => LoginControl.I.SwitchSuccessState == SwitchState.Fail);
        device.Game.RunUntil(static () => WindowActions.IsMessageShown(LangText.GetText("Set_LoginFailed")));
        SetFailure("", "");
        // Waits, because the game tries again only some time after the service could not be reached.
        device.Game.RunFrames(610);
        device.Game.Press<SetUI>("btnLogin");
        device.Game.RunUntil(static () => LoginControl.I.SwitchSuccessState == SwitchState.Success && HomeArrival.IsHomeReady);
        Assert.Equal((6, false), (PlayDataControl.I.GetData(ProgressKey), ILoginProcedure.IsLoginInvalid));
        device.Game.RunFrames(20);
        QuitAndAssertNoLocalChanges("renewed");
    }

    private static void CopyFolder(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }

    private static void RestartGame(PlayerRun device)
    {
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        // CreateVersion can still be above 0 from the login before, so the wait for the loading
        // scene comes first; without it the second wait could end at once.
        device.Game.RunUntil(static () => Runtime.Current.Scenes.ActiveScene.Name == "FerroxLoad");
        device.Game.RunUntil(static () => CloudSaveManager.Instance.CreateVersion > 0);
    }

    // Runs on another thread, because on the game's thread an await would go on only with the next frame.
    private void LogInElsewhere(string user) => Task.Run(() => service.LogIn(user, "elsewhere")).GetAwaiter().GetResult();

    // An empty name stands for a tourist, who has no login to remember.
    private static void SaveOrDeleteLoginUser(string user)
    {
        if (user.Length > 0)
            Util.SaveLoginUserInfo(new LoginUserData { userId = user, type = "4" });
        else
            Util.DeleteLoginInfo();
    }

    private void ChangeAccount(PlayerRun device, string user)
    {
        var isOver = false;
        device.Game.Platform.Answers["showLogin"] = true;
        // Earlier calls would end the wait for loginComStatic too soon. After that wait the test
        // answers in place of the platform, for example with "{userId=new, type=4}".
        device.Game.Platform.Calls.Clear();
        LoginControl.I.SwitchLogin(() => isOver = true);
        device.Game.RunUntil(() => device.Game.Platform.Calls.Exists(static call => call.StartsWith("loginComStatic", StringComparison.Ordinal)));
        LoginControl.I.loginCallback(1, $"{{userId={user}, type=4}}");
        device.Game.RunUntil(() => isOver || ApplyFailureAndCheckProgramEnd());
    }

    private static void QuitAndAssertNoLocalChanges(string what)
    {
        GameBoot.SaveAll();
        Runtime.Current.Quit();
        // Reads the file after quitting, so it sees what the next start would find. An empty list
        // fails too, because it would prove nothing.
        var versions = JsonFieldSerializer.Read<List<DataVersionRecord>>(FileCryptoHelper.ReadLocalDataFile("GameDataVer", isOfUser: true))!;
        Assert.True(versions.Count > 0 && !versions.Exists(static version => version.HasLocalChanges), what);
    }

    /// <summary>
    /// Plays the steps in order. "login, 5, other 7, offline 6" logs in and saves 5, lets a second
    /// device of the same account save 7 twenty times, then starts the first without the service
    /// and saves 6 there. A bare number is saved in the game that is running, so it must not
    /// directly follow "other".
    /// </summary>
    private PlayerRun PrepareDevice(string steps, string user)
    {
        var device = AddDevice(user);
        foreach (var step in steps.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            switch (step.Split(' '))
            {
                case ["login"]:
                    StartDevice(device);
                    break;
                case ["offline", var value]:
                    StartDevice(device, "nowTime", "refused");
                    SaveProgress(device, int.Parse(value), times: 1);
                    break;
                case ["killed", var path]:
                    StartDevice(device, path, "killed");
                    break;
                case ["other", var value]:
                    var other = AddDevice(user);
                    StartDevice(other);
                    SaveProgress(other, int.Parse(value), times: 20);
                    break;
                case ["damage", .. var names]:
                    // UserData keeps its content apart from the user id; other named files are
                    // overwritten whole. A name without a file is passed over. The running game is
                    // not told, so a number after this step saves over the damage.
                    foreach (var file in Directory.GetFiles(device.Game.DataFolder, "*.txt", SearchOption.AllDirectories))
                        if (names.Contains(Path.GetFileNameWithoutExtension(file)))
                            File.WriteAllText(file, file.EndsWith("UserData.txt", StringComparison.Ordinal)
                                ? File.ReadAllText(file).Replace(GlobalData.LoginUserID, "4z")
                                : "4z");
                    break;
                case [var value]:
                    SaveProgress(device, int.Parse(value), times: 1);
                    break;
            }
        }

        return device;
    }

    private void DisposeDevices()
    {
        devices.ForEach(static device => device.Dispose());
        devices.Clear();
    }

    private PlayerRun AddDevice(string user)
    {
        var device = new PlayerRun(server: service, prepare: () => SaveOrDeleteLoginUser(user), waits: true);
        devices.Add(device);
        return device;
    }

    private static void SaveProgress(PlayerRun device, int value, int times)
    {
        // The frames after a save let the game act on it before the next, so 20 times gives one
        // device far more saves than another.
        for (var i = 0; i < times; i++)
        {
            PlayDataControl.I.SetData(ProgressKey, value);
            GameBoot.SaveAll();
            device.Game.RunFrames(6);
        }
    }

    /// <summary>Starts the game, and runs it until the player's record is there or the program is killed.</summary>
    private void StartDevice(PlayerRun device, string path = "", string kind = "")
    {
        SetFailure(path, kind);
        // The failure check stands first because it also acts on open requests, and so has to run
        // whether or not the record is there.
        device.RestartAndRunUntil(() => ApplyFailureAndCheckProgramEnd() || CloudSaveManager.Instance.CreateVersion > 0);
        SetFailure("", kind);
    }

    /// <summary>Whether the program or the game is to end here. Between two frames, this also removes the requests that must get no answer.</summary>
    private bool ApplyFailureAndCheckProgramEnd()
    {
        var asked = Array.FindAll(WebRequestManager.Instance.GetAllWebRequestInfos(), request
            => failingRequestPath.Length > 0
                && request.Status != Ferrox.TaskStatus.Done
                && request.Description!.EndsWith("/" + failingRequestPath, StringComparison.Ordinal));
        // "silent" and "restarted" take the request away, so no answer can come. For "unheard" and
        // "closed" the game's thread stands still until the service has handled the request, so
        // the game ends without having seen the answer. That wait needs a request in state Doing;
        // one not yet sent might not go out while the thread is blocked.
        if (failureKind is "silent" or "restarted")
            foreach (var request in asked)
                hasFailed = WebRequestManager.Instance.RemoveWebRequest(request.SerialId);
        else if (failureKind is "unheard" or "closed" && Array.Exists(asked, static request => request.Status == Ferrox.TaskStatus.Doing))
            Assert.True(SpinWait.SpinUntil(() => hasFailed, 30_000), "The service never answers.");
        // "killed" holds back the end until the request is no longer open, so the game has its
        // answer first. For "refused", "cut" and "silent" the result stays false, and the login
        // runs on to its own end.
        return hasFailed && ProgramEndKinds.Contains(failureKind) && !(failureKind == "killed" && asked.Length > 0);
    }

    private void EndAndStartOffline(PlayerRun device, string end)
    {
        // "closed" lets the game quit in order, while "killed" and "unheard" start anew without
        // that. "restarted" keeps the program and starts just the game again. The new start is
        // offline, so the account cannot replace what the device has kept before the test looks at
        // it.
        if (end == "closed")
            Runtime.Current.Quit();
        if (end != "restarted")
        {
            StartDevice(device, "nowTime", "refused");
            return;
        }

        SetFailure("nowTime", "refused");
        RestartGame(device);
        SetFailure("", "");
    }

    private void SetFailure(string path, string kind)
    {
        failingRequestPath = path;
        failureKind = kind;
        // Clearing the failure with an empty path keeps hasFailed, so a test can still ask whether
        // it happened; choosing a new one resets it.
        if (path.Length > 0)
            hasFailed = false;
    }

    private ValueTask<Answer?> InterceptAnswer(string path, Answer answer)
    {
        if (failingRequestPath.Length == 0 || !path.EndsWith("/" + failingRequestPath, StringComparison.Ordinal))
            return ValueTask.FromResult<Answer?>(answer);
        hasFailed = true;
        // The service has already made its answer when this runs, so a request can take effect
        // there although the game is told otherwise or hears nothing. "cut" and "closed" fall to
        // the last case, which breaks the connection.
        return ValueTask.FromResult<Answer?>(failureKind switch
        {
            "refused" => new Answer("""{"code":1,"msg":"refused"}"""u8.ToArray()),
            "killed" or "unheard" => answer,
            _ => answer with { AbortsConnection = true },
        });
    }
}
