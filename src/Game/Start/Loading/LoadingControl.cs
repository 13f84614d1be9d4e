using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Loads the home screen and the battles, and shows a loading window meanwhile.</summary>
public sealed class LoadingControl : SingletonComponent<LoadingControl>
{
    private const float StartDelaySeconds = 0.33f;
    private const float HealthNoticeOffset = -50;
    private const string HealthNoticeColor = "#E5D8CD";
    private const string EmptySceneName = "LoadScene";
    private const int MinLoadTypeWithSave = 1;
    private const int MaxLoadTypeWithSave = 3;

    // The title's pictures are released after this time; by then, the bundle of the title screen is unloaded, too.
    private const float TitleReleaseDelaySeconds = 4;

    private LoaderBase? loader;
    private GameLoadEnum loadState;
    private bool isFirstLoading;

    /// <summary>The stage that the first loading window shows.</summary>
    public static GameLoadEnum LoadStateDes => Instance.loadState;

    /// <summary>Whether this is the first load since the game was started; it has a loading window of its own.</summary>
    public static bool IsFirstLoading => Instance.isFirstLoading;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    public static void SetLoadState(GameLoadEnum state) => Instance.loadState = state;

    /// <summary>Begins the first load, which leads to the home screen or to the first battle.</summary>
    public void StartEnterGame()
    {
        loader = null;
        Runtime.Current.IsLoading = true;
        UpdateManager.Instance.StartRoutine(EnterGame());
    }

    /// <summary>
    /// Leaves the scene and loads the next one: the battle of a <see cref="BattleMode"/> for its number, home for any other number.
    /// With 1 to 3, the game is also saved.
    /// </summary>
    public void StartNormalLoading(int loadType)
    {
        UIAudioManager.Instance.StopAll();
        isFirstLoading = false;
        Runtime.Current.IsLoading = true;
        UIModule.Show<NormalLoadingUI>();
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

    /// <summary>Called when the player is logged in: loads all data the first time, then the scene.</summary>
    public void OpenEnterLoading()
    {
        UIAudioManager.Instance.StopAll();
        if (PavikMainControl.PavikInit)
        {
            LoadByType(MinLoadTypeWithSave);
            return;
        }

        SetLoadState(GameLoadEnum.ES_LoadMainAssets);
        PavikMainControl.I.StartPavikInit(loadType => SaveProblemNotice.ShowBeforeContinuing(() => LoadByType(loadType)));
    }

    /// <summary>Closes the loading windows, because the scene is ready.</summary>
    public void CloseLoading()
    {
        AppUserManager.Instance.CloseAntiAddiction();
        loader = null;
        Runtime.Current.IsLoading = false;
        UIModule.Close<EnterGameUI>();
        UIModule.Close<NormalLoadingUI>();
        if (isFirstLoading)
            UpdateManager.Instance.StartRoutine(ReleaseTitlePictures());
    }

    /// <summary>Returns the progress of the present load, from 0 to 100.</summary>
    public int GetProgress() => loader?.GetProcess() ?? 0;

    private static LoaderBase SaveAndCreateHomeLoader(int loadType)
    {
        if (loadType is >= MinLoadTypeWithSave and <= MaxLoadTypeWithSave)
            CloudSaveManager.Instance.SaveToCloud();
        return new Loader_Home();
    }

    private static LoaderBase ReportStartAndCreateBattleLoader(BattleModeRules rules)
    {
        if (StageConstData.C_Stage is not { } stage)
        {
            Log.Error($"There is no stage for a battle of the mode {rules.Mode}; the player goes home.");
            return new Loader_Home();
        }

        if (rules.StatisticsMode is { } name)
        {
            GameStatistics.ReportStartMode(name, rules.PlayTimeMode);
            GameStatistics.ReportGameStates(ReportCheckPointState.GameStart, rules.GetReportedStageId(stage.id), 0);
        }

        return new Loader_NormalBattle(rules, stage);
    }

    private static LoaderBase CreateLoader(int loadType)
        => BattleModes.FindRules((BattleMode)loadType) is { } rules ? ReportStartAndCreateBattleLoader(rules) : SaveAndCreateHomeLoader(loadType);

    private IEnumerator EnterGame()
    {
        // The tables are read in the background, because they are needed only when the player is logged in.
        _ = PavikMainControl.I.ReadTables();
        yield return Wait.RealSeconds(StartDelaySeconds);
        isFirstLoading = true;
        UIModule.Show<LRMaskUI>();
        if (UIModule.Show<EnterGameUI>() is { } window)
            yield return window.AwaitIEnumerator();
        AppUserManager.Instance.ShowAntiAddiction(isTop: false, HealthNoticeOffset, HealthNoticeColor, "");
        StartLogin();
    }

    /// <summary>Releases the large pictures of the title screen, which would otherwise stay in the graphics memory during the whole first battle.</summary>
    private IEnumerator ReleaseTitlePictures()
    {
        yield return Wait.RealSeconds(TitleReleaseDelaySeconds);
        // Nothing to do after any other load, which collects garbage itself, or in runs without a player, where the collection may come at any time.
        if (!isFirstLoading || Runtime.Current.Options.IsHeadless)
            yield break;
        Texture.ReleaseIdleTextures();
        // Doesn't block, because the battle is already running.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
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
        UIModule.GetUI<EnterGameUI>()?.HideOtherWindows();
        SetLoadState(loadType == (int)BattleMode.LevelMode ? GameLoadEnum.ES_FirstBattle : GameLoadEnum.ES_Home);
        ResLoadHelper.LoadScene(EmptySceneName, _ => loader = CreateLoader(loadType));
    }
}
