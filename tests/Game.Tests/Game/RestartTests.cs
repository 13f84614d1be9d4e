using Ferrox.Login;
using Ferrox.Net;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class RestartTests : IDisposable
{
    // Lines of the state report may differ between a program that has run before and a new one if they begin like this.
    private static readonly string[] AllowedDifferences =
    [
        // Numbers that are raised with each use, so that no number is used twice.
        "AudioActionBase.lastPlayId", "BaseEffect.lastUID", "GameLifetime.current.instances[AudioManager].nodes", "ResLoader.lastLoaderId", "AudioRoot/single_",
        "PersistentComponent<HttpManager>.instance.transmitters[0].Id", "GameLifetime.current.instances[CustomTransmitterControl].CustomTransmitter.Id",
        // Lists whose order depends on when their entries were added.
        "GameLifetime.InstanceTypes", "GameLifetime.current.objects",
        // A list of weak references, whose entries and order depend on the garbage collector.
        "LatestRequest.LatestRequests",
        // The restarted game came through the loading scene, behind its black cover, and loaded the boot scene from a bundle.
        "GlobalData.MineAppName", "PersistentComponent<VexaSDKManager>.instance.startGameCallback", "TransitionAnima", "Corvane.instance.bundleCache",
        // Values about this device and this run of the program, not about the player.
        "FerroxEntry.EnterHomeCount", "UserDataPrefs.lastSavedFingerprint", "SDKFacade<SDKToolManager>.instance.fpsCounter",
        // The number and the times of the saves, and their contents.
        "GameLifetime.current.instances[InstanceHolder].Manager.currentSave.VersionSaveTime",
        "GameLifetime.current.instances[InstanceHolder].Manager.lastSavedFingerprint",
        "SDKFacade<ReportManager>.instance.gameTimer",
        // The table rows that battles have copied, and the random numbers that they have drawn.
        "PerRun<SharedGenerator>", "PerRun<HighActionDictionary>.instance.originalById", "PerRun<StageDictionary>.instance.originalById",
        "RowCopy.ReferenceFields",
        // The current time, what is due a few seconds later, and how long the game was played.
        "GameLifetime.current.instances[ServerControl].lastServerTime", "GameLifetime.current.instances[ServerControl].refreshTimer",
        "GameLifetime.current.instances[LoginStatus].Procedure.m_Fsm.currentStateTime", "GameLifetime.current.instances[LoginControl].m_Fsm.currentStateTime",
        "SingletonComponent<EnergyControl>.instance.RecoverLeftTime",
        "GameLifetime.current.instances[CountdownManager].currentTimeSeconds",
        "GameLifetime.current.instances[CountdownManager].OnlineTime",
        "GameLifetime.current.instances[CountdownManager].data.countdownsByKey[CD_MilitaryAddExpTime].EndTime",
        "GameLifetime.current.instances[TempDataManager].lastChangeEventFrame",
        "GameLifetime.current.instances[PlayDataManager].dataRegister.values[OnlineTime]",
        // Each login in the first week increases this number.
        "GameLifetime.current.instances[PlayDataManager].dataRegister.values[A_SevenDaySignLoginGame]",
    ];

    private readonly GameRun game = GameRun.CreateWithContent();

    // Switches the developers' console off, because it keeps its state from one game to the next.
    public RestartTests() => game.Platform.Answers["isDebugVersion"] = false;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ARestartedGameKeepsNoStateOfThePreviousGame()
    {
        GameStart.Begin();
        WaitForHome();
        ChangeUser("2");
        // A new player's state differs from that of a loaded record, so the game starts twice before the states are compared.
        for (var start = 0; start < 2; start++)
        {
            Runtime.Current.Quit();
            game.Restart();
            TestBundleServices.Install();
            GameStart.Begin();
            WaitForHome();
        }

        var first = PersistentStateReport.CreateLines();

        ChangeUser("1");
        RestartGame();
        LeaveStateBehind();
        var left = GetReferencesToRunningGame();
        ChangeUser("2");
        RestartGame();
        var second = PersistentStateReport.CreateLines();
        AssertNoAdditionalLines(second, first);
        AssertNoAdditionalLines(first, second);

        GC.Collect();
        Assert.Empty(left.Where(static one => one.IsAlive).Select(static one => one.Target!.GetType().Name));
    }

    [Theory]
    [InlineData("VersionMondule初始化完成")]
    [InlineData("核心模块初始化完成")]
    [InlineData("LoadingUIOpen")]
    public void ARestartDuringStartUpLeavesOnlyOneGameRunning(string stage)
    {
        // Covers the screen first, so that the game is left at once and not after a fade.
        TransitionAnima.I.Hide();
        game.RunFrames(60);
        GameStart.Begin();
        game.RunUntil(() => game.LogLines.Exists(line => line.EndsWith(stage, StringComparison.Ordinal)));
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        game.RunUntil(static () => Runtime.Current.Scenes.ActiveScene.Name == "FerroxLoad");
        WaitForHome();
        Assert.Single(Runtime.Current.Scenes.FindComponents<MineGameMain>());
        Assert.Empty(game.Errors);
    }

    private static void AssertNoAdditionalLines(List<string> lines, List<string> others)
    {
        var more = lines.Except(others)
            .Where(static line => !AllowedDifferences.Any(beginning => line.StartsWith(beginning, StringComparison.Ordinal)))
            .ToArray();
        Assert.True(more.Length == 0, string.Join('\n', more.Take(20)));
    }

    // Returns weak references to parts of the running game. After a restart, no timer, routine or listener may keep these parts in memory.
    private static WeakReference[] GetReferencesToRunningGame() =>
    [
        new(PlayDataControl.I), new(StageSingleControl.Instance), new(UpdateManager.Instance), new(MsgDispatcher.Instance), new(AudioManager.Instance),
        new(FerroxEntry.GetModule<UIModule>()), new(FerroxEntry.GetModule<TimeModule>()), new(Runtime.Current.Scenes.FindComponent<MineGameMain>()),
    ];

    private static void ChangeUser(string id)
    {
        GlobalData.LoginUserID = id;
        UserDataPrefs.OnSave();
    }

    // Plays a match, and leaves state behind wherever a game can, to see whether a restart clears it.
    private void LeaveStateBehind()
    {
        PlayDataControl.I.SetData("Gold", 5);
        SetDataManager.Instance.SetData(GlobalConst.SetShip1, 50101);
        LoginControl.I.SwitchSuccessState = SwitchState.Fail;
        ILoginProcedure.accountType = AccountType.Tourist;
        HttpManager.Instance.AddUploadData("Gold", "5");

        HomeDataCenter.CurMission = MissionDictionary.GetParam(1001);
        StageDataManager.InitBattleData(BattleMode.Pvp, StageDictionary.GetParam(1001), [50101], [1], [2]);
        StageConstData.SetStageData("Kills", 7);
        LoadingControl.Instance.StartNormalLoading(18);
        AwaitEvent("Model18Start");
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);

        InputManager.AddClickListener(static (_, _) => { });
        UpdateManager.AddHandle(static () => { });
        EngineAgencyManager.Instance.AddEvent(UME.Update, static () => { });
        UIOrderManager.Instance.AddEvent(static _ => { });
        FerroxEntry.GetModule<TimeModule>().SetServerTime(5);
        FerroxEntry.GetModule<TimeModule>().AddEngineEveryMinuteTimer(useTimeScale: true, static () => { });
        TimeHelper.Delay(20, static () => { });
        GameObjectPool.GetInstance().RecycleObj(new SceneObject("idle"));
        AIMgr.Instance.CreateAIChat();
        RiRodiDoruRadudu.Instance.OpenGuide = true;
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, new SceneObject("place"), 1002);
        ConfirmTips.ShowConfirm("Leave?", FerroxLangKey.True, null);
        FerroxEntry.EnterHomeUI();
        game.RunFrames(30);
    }

    private void RestartGame()
    {
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        game.RunUntil(static () => !MineGameMain.EnterGame);
        WaitForHome();
    }

    private void WaitForHome()
    {
        game.RunUntil(static () => MineGameMain.EnterGame);
        AwaitEvent("LoadHome");
        // Waits until the loading window has closed.
        game.RunFrames(60);
    }

    private void AwaitEvent(string eventName)
    {
        var isHeard = false;
        MsgDispatcher.AddEventListener(eventName, _ => isHeard = true);
        game.RunUntil(() => isHeard);
    }
}
