using Ferrox.Login;
using Ferrox.Net;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class RestartTests : IDisposable
{
    // What a program that has run before may know and a new one not; beginnings of lines.
    private static readonly string[] MayDiffer =
    [
        // Numbers that are never used again.
        "AudioActionBase.lastPlayId", "BaseEffect.lastUID", "GameLife.current.instances[AudioManager].nodes", "ResLoader.lastId", "AudioRoot/single_",
        "PersistentComponent<HttpManager>.kept.transmitters[0].Id", "GameLife.current.instances[CustomTransmitterControl].CustomTransmitter.Id",
        // In the order in which they came.
        "GameLife.Places", "GameLife.current.objects",
        // Held weakly: what is left, and in which order, is up to the last collection.
        "LatestRequest.Latest",
        // The way here led through the load scene, behind its black cover, and the boot scene came out of a bundle.
        "GlobalData.MineAppName", "PersistentComponent<VexaSDKManager>.kept.startGame", "TransitionAnima", "Corvane.instance.stock",
        // About this device and this run, whoever plays.
        "FerroxEntry.EnterHomeCount", "UserDataPrefs.lastSave", "SDKFacade<SDKToolManager>.instance.fpsCounter",
        // How often the player's record was saved, and with what.
        "GameLife.current.instances[Present].Manager.currentSave.VersionSaveTime", "GameLife.current.instances[Present].Manager.lastSave",
        "SDKFacade<ReportManager>.instance.gameTimer",
        // Which rows a battle has copied, and how many numbers it has drawn.
        "PerRun<SharedGenerator>", "PerRun<HighActionDictionary>.instance.originalById", "PerRun<StageDictionary>.instance.originalById", "RowCopy.Holders",
        // The time, what is due a few seconds later, and how long it was played.
        "GameLife.current.instances[ServerControl].lastServerTime", "GameLife.current.instances[ServerControl].refreshTimer",
        "GameLife.current.instances[LoginState].Procedure.m_Fsm.currentStateTime", "GameLife.current.instances[LoginControl].m_Fsm.currentStateTime",
        "SingletonComponent<EnergyControl>.instance.RecoverLeftTime", "GameLife.current.instances[CountdownManager].unitTime", "GameLife.current.instances[CountdownManager].OnlineTime",
        "GameLife.current.instances[CountdownManager].data.byKey[CD_MilitaryAddExpTime].EndTime",
        "GameLife.current.instances[TempDataManager].changedFrame",
        "GameLife.current.instances[PlayDataManager].register.values[OnlineTime]",
        // Each login of the first week adds to it.
        "GameLife.current.instances[PlayDataManager].register.values[A_SevenDaySignLoginGame]",
    ];

    private readonly GameRun run = GameRun.WithContent();

    // The console goes on from game to game.
    public RestartTests() => run.Platform.Answers["isDebugVersion"] = false;

    public void Dispose() => run.Dispose();

    [Fact]
    public void ARestartedGameKnowsNothingOfTheOneBefore()
    {
        GameStart.Begin();
        ComeHome();
        ChangeUser("2");
        // Somebody new has what a record that was loaded no longer tells, so he has been here once.
        for (var start = 0; start < 2; start++)
        {
            Runtime.Current.Quit();
            run.Restart();
            TestServices.Install();
            GameStart.Begin();
            ComeHome();
        }

        var first = StateReport.Write();

        ChangeUser("1");
        StartAnew();
        Play();
        var left = PartsOfThisGame();
        ChangeUser("2");
        StartAnew();
        var second = StateReport.Write();
        AssertNoMore(second, first);
        AssertNoMore(first, second);

        GC.Collect();
        Assert.Empty(left.Where(static one => one.IsAlive).Select(static one => one.Target!.GetType().Name));
    }

    [Theory]
    [InlineData("VersionMondule初始化完成")]
    [InlineData("核心模块初始化完成")]
    [InlineData("LoadingUIOpen")]
    public void AGameThatIsLeftBeforeItRunsLeavesNoSecondOneBehind(string stage)
    {
        // Behind the cover it is left at once.
        TransitionAnima.I.Hide();
        run.Frame(60);
        GameStart.Begin();
        run.FrameUntil(() => run.Logged.Exists(line => line.EndsWith(stage, StringComparison.Ordinal)));
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        run.FrameUntil(static () => Runtime.Current.Scenes.Active.Name == "FerroxLoad");
        ComeHome();
        Assert.Single(Runtime.Current.Scenes.FindComponents<MineGameMain>());
        Assert.Empty(run.Errors);
    }

    private static void AssertNoMore(List<string> lines, List<string> others)
    {
        var more = lines.Except(others).Where(static line => !MayDiffer.Any(beginning => line.StartsWith(beginning, StringComparison.Ordinal))).ToArray();
        Assert.True(more.Length == 0, string.Join('\n', more.Take(20)));
    }

    // Held by nothing but timers, routines and listeners that should be gone with them.
    private static WeakReference[] PartsOfThisGame() =>
    [
        new(PlayDataControl.I), new(StageSingleControl.Instance), new(UpdateManager.Instance), new(MsgDispatcher.Instance), new(AudioManager.Instance),
        new(FerroxEntry.GetModule<UIModule>()), new(FerroxEntry.GetModule<TimeModule>()), new(Runtime.Current.Scenes.FindComponent<MineGameMain>()),
    ];

    private static void ChangeUser(string id)
    {
        GlobalData.LoginUserID = id;
        UserDataPrefs.OnSave();
    }

    // Leaves a match of the second player, and something wherever a game can leave it.
    private void Play()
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
        Await("Model18Start");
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
        run.Frame(30);
    }

    private void StartAnew()
    {
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        run.FrameUntil(static () => !MineGameMain.EnterGame);
        ComeHome();
    }

    private void ComeHome()
    {
        run.FrameUntil(static () => MineGameMain.EnterGame);
        Await("LoadHome");
        // The loading window closes.
        run.Frame(60);
    }

    private void Await(string eventName)
    {
        var isHeard = false;
        MsgDispatcher.AddEventListener(eventName, _ => isHeard = true);
        run.FrameUntil(() => isHeard);
    }
}
