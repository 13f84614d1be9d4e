/*
 * Hides the windows below while the scene changes, and names the destination: a preview of the
 * stage if a battle is about to start, otherwise the chapter name of the last planet. Awake hides
 * those windows and Dispose shows them again, so the two must stay paired.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Covers the change from one scene to another, and shows where the player goes.</summary>
public sealed class NormalLoadingUI : BaseUI
{
    public NormalLoadingUI() => UINode = EUINode.UIMessage;

    public override void Dispose()
    {
        WindowsBelowLoading.SetVisible(true);
        base.Dispose();
    }

    protected override void Awake()
    {
        base.Awake();
        WindowsBelowLoading.SetVisible(false);
        if (GlobalConstData.CompairBattleStatus(BattleEnum.ReadyBattle) && StageConstData.C_Stage is { } stage)
        {
            // The panel's clip plays only if the preview reports success.
            if (Get<BattlePreview>("Target").Show(stage, StageConstData.Rules.IsCampaign))
                Get<ClipPlayer>("Panel").Play();
        }
        else
        {
            Get<LocalisedText>("TargetName").Key = ChapterDictionary.GetParam(PlayDataManager.Instance.GetLastPlanetID())?.chapterName ?? "";
        }

        Get<LoadingComponent>("Panel")?.StartLoad();
        BannerADControl.I.TryShowDuringWindow(this);
    }
}
