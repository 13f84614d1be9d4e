namespace Proj_pavik.UI.MainMenu;

/// <summary>Covers the change from one scene to another, and shows where the player goes.</summary>
public sealed class NormalLoadingUI : BaseUI
{
    private const int Chapter = 1000;
    private const int Track = 100;

    public NormalLoadingUI() => UINode = EUINode.UIMessage;

    public override void Dispose()
    {
        OtherWindows.Show(true);
        base.Dispose();
        BannerADControl.I.ChechClose(GetType().FullName!);
    }

    protected override void Awake()
    {
        base.Awake();
        OtherWindows.Show(false);
        if (GlobalConstData.CompairBattleStatus(BattleEnum.ReadyBattle) && StageConstData.C_Stage is { } stage)
            ShowBattle(stage);
        else
            Get<KeyedText>("TargetName").Key = ChapterDictionary.GetParam(PlayDataManager.Instance.GetLastPlanetID())?.chapterName ?? "";
        Get<LoadingComponent>("Panel")?.StartLoad();
        BannerADControl.I.ChechCanShow(GetType().FullName!);
    }

    private void ShowBattle(Stage stage)
    {
        var boss = StageBoss.Find(stage);
        Get<KeyedText>("TargetNote").Key = "";
        Get<Text>("TargetNote").Content = StageConstData.ModelID == (int)ReportGameMode.LevelMode ? Describe(stage.id) : "";
        Get<KeyedText>("TargetName").Key = boss?.BossName ?? MissionDictionary.GetParam(stage.id)?.name ?? "";
        if (boss is null)
            return;
        Get("Planet").SetActive(false);
        Get("Boss").SetActive(true);
        Get<LargeDrawing>("BossDrawing").Show(boss);
        Get<ClipPlayer>("Panel").Play();
    }

    private static string Describe(int mission) => LangText.GetFormat($"Loading_Track{mission % Chapter / Track}", $"{mission / Chapter}-{mission % Track}");
}
