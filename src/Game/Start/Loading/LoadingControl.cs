using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Takes the player from the start of the game to the home screen, and between that and battles, behind a loading window.</summary>
public sealed class LoadingControl : SingletonComponent<LoadingControl>
{
    private const float FirstPause = 0.33f;
    private const float NoticeOffset = -50;
    private const string NoticeColor = "#E5D8CD";
    private const string EmptyScene = "LoadScene";
    private const int HomeWithSave = 1;
    private const int FirstBattle = 11;

    private LoaderBase? loader;
    private GameLoadEnum loadState;
    private bool isFirstLoading;

    /// <summary>What the first loading window tells of.</summary>
    public static GameLoadEnum LoadStateDes => Instance.loadState;

    /// <summary>The first load of all has a window of its own.</summary>
    public static bool IsFirstLoading => Instance.isFirstLoading;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    public static void SetLoadState(GameLoadEnum state) => Instance.loadState = state;

    /// <summary>From the start of the game to the home screen, or to the first battle.</summary>
    public void StartEnterGame()
    {
        loader = null;
        UpdateManager.Instance.StartRoutine(EnterGame());
    }

    /// <summary>Leaves the scene: 1 to 3 save and go home, 11 to 23 and 141 go to the battle of that mode, all others home.</summary>
    public void StartNormalLoading(int loadType)
    {
        UIAudioManager.Instance.StopAll();
        isFirstLoading = false;
        Windows.Show<NormalLoadingUI>();
        LoadByType(loadType);
    }

    public void StartLogin()
    {
        if (RiRodiDoruRadudu.Instance.OpenAccount)
        {
            LoginControl.I.Login(OnLoginFinished);
            return;
        }

        LoginControl.I.SwitchSuccessState = SwitchState.Success;
        OnLoginFinished();
    }

    /// <summary>The player is known: the first time all data is loaded, then the scene.</summary>
    public void OpenEnterLoading()
    {
        UIAudioManager.Instance.StopAll();
        if (PavikMainControl.PavikInit)
        {
            LoadByType(HomeWithSave);
            return;
        }

        SetLoadState(GameLoadEnum.ES_LoadMainAssets);
        PavikMainControl.I.StartPavikInit(loadType => RecordNews.TellFirst(() => LoadByType(loadType)));
    }

    /// <summary>The target stands; the windows close.</summary>
    public void CloseLoading()
    {
        AppUserManager.Instance.CloseAntiAddiction();
        loader = null;
        Windows.Close<EnterGameUI>();
        Windows.Close<NormalLoadingUI>();
    }

    /// <summary>From 0 to 100.</summary>
    public int GetProgress() => loader?.GetProcess() ?? 0;

    private static LoaderBase GoHome(int loadType)
    {
        if (loadType is >= 1 and <= 3)
            CloudSaveManager.Instance.SaveToCloud();
        return new Loader_Home();
    }

    private static LoaderBase GoToBattle(string modelName, ReportGameMode? mode = null)
    {
        if (StageConstData.C_Stage is not { } stage)
        {
            Log.Error($"There is no stage for '{modelName}'; the player goes home.");
            return new Loader_Home();
        }

        if (mode is { } told)
        {
            // These modes play one stage for many missions.
            var id = told is ReportGameMode.NewInfinity or ReportGameMode.SurPvp ? HomeDataCenter.CurMission?.id ?? 0 : stage.id;
            GameStatistics.ReportStartMode(told);
            GameStatistics.ReportGameStates(ReportCheckPointState.GameStart, id, 0);
        }

        return new Loader_NormalBattle(modelName, stage);
    }

    private static LoaderBase CreateLoader(int loadType) => loadType switch
    {
        11 => GoToBattle("Model1Start", ReportGameMode.LevelMode),
        12 => GoToBattle("Model2Start", ReportGameMode.BossChallenge),
        13 => GoToBattle("Model3Start", ReportGameMode.Interminable),
        14 => GoToBattle("TestModel"),
        15 => GoToBattle("ModelTrial", ReportGameMode.LevelMode),
        16 => GoToBattle("Model16Start", ReportGameMode.EventBattle),
        17 => GoToBattle("Model17Start", ReportGameMode.InfinityMode),
        18 => GoToBattle("Model18Start", ReportGameMode.Pvp),
        19 => GoToBattle("Model19Start", ReportGameMode.NewInfinity),
        20 => GoToBattle("Model20Start", ReportGameMode.SurPvp),
        21 => GoToBattle("Model21Start", ReportGameMode.RS_Gold),
        22 => GoToBattle("Model22Start", ReportGameMode.RS_Equip),
        23 => GoToBattle("Model23Start", ReportGameMode.RS_Maze),
        StageConstData.HordeModel => GoToBattle("RougeModelControl"),
        _ => GoHome(loadType),
    };

    private IEnumerator EnterGame()
    {
        // Nobody waits for them before the player is known.
        _ = PavikMainControl.I.ReadTables();
        yield return Wait.RealSeconds(FirstPause);
        isFirstLoading = true;
        Windows.Show<LRMaskUI>();
        if (Windows.Show<EnterGameUI>() is { } window)
            yield return window.AwaitIEnumerator();
        AppUserManager.Instance.ShowAntiAddiction(isTop: false, NoticeOffset, NoticeColor, "");
        StartLogin();
    }

    private void OnLoginFinished()
    {
        Log.Info("登录完成可以进入游戏");
        MineGameMain.EnterGame = true;
        ServerControl.CloseWait();
        OpenEnterLoading();
    }

    private void LoadByType(int loadType)
    {
        Windows.GetUI<EnterGameUI>()?.HideOtherWindows();
        SetLoadState(loadType == FirstBattle ? GameLoadEnum.ES_FirstBattle : GameLoadEnum.ES_Home);
        ResLoadHelper.LoadScene(EmptyScene, _ => loader = CreateLoader(loadType));
    }
}
