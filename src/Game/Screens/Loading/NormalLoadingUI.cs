namespace Proj_pavik.UI.MainMenu;

/// <summary>Covers the change from one scene to another, and shows where the player goes.</summary>
public sealed class NormalLoadingUI : BaseUI
{
    public NormalLoadingUI() => UINode = EUINode.UIMessage;

    public override void Dispose()
    {
        OtherWindows.Show(true);
        base.Dispose();
    }

    protected override void Awake()
    {
        base.Awake();
        OtherWindows.Show(false);
        if (GlobalConstData.CompairBattleStatus(BattleEnum.ReadyBattle) && StageConstData.C_Stage is { } stage)
        {
            if (Get<BattleTarget>("Target").Show(stage, StageConstData.Rules.IsMission))
                Get<ClipPlayer>("Panel").Play();
        }
        else
        {
            Get<KeyedText>("TargetName").Key = ChapterDictionary.GetParam(PlayDataManager.Instance.GetLastPlanetID())?.chapterName ?? "";
        }

        Get<LoadingComponent>("Panel")?.StartLoad();
        BannerADControl.I.Accompany(this);
    }
}
