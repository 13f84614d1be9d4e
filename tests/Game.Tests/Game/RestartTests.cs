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
        "AudioActionBase.lastPlayId", "GameLife.Places", "GameLife.current.instances[AudioManager].nodes", "ResLoader.lastId", "AudioRoot/single_",
        // The way here led through the load scene, behind its black cover, and the boot scene came out of a bundle.
        "GlobalData.MineAppName", "PersistentComponent<VexaSDKManager>.kept.startGame", "TransitionAnima", "Corvane.instance.stock",
        // About this device and this run, whoever plays.
        "FerroxEntry.EnterHomeCount", "UserDataPrefs.lastSave",
    ];

    private readonly GameRun run = GameRun.WithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void ARestartedGameKnowsNothingOfTheOneBefore()
    {
        GameStart.Begin();
        ComeHome();
        ChangeUser("2");
        run.Restart();
        TestServices.Install();
        GameStart.Begin();
        ComeHome();
        var first = StateReport.Write();

        ChangeUser("1");
        StartAnew();
        Play();
        ChangeUser("2");
        StartAnew();
        var second = StateReport.Write();
        Assert.Empty(Differences(second, first));
        Assert.Empty(Differences(first, second));
    }

    private static IEnumerable<string> Differences(List<string> lines, List<string> others)
        => lines.Except(others).Where(static line => !MayDiffer.Any(beginning => line.StartsWith(beginning, StringComparison.Ordinal)));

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
        StageDataManager.InitBattleData((int)ReportGameMode.Pvp, StageDictionary.GetParam(1001), [50101], [1], [2]);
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
