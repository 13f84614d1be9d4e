using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The season pass: what its levels bring, the highest at the top, and the missions that lead there.</summary>
public sealed class PassCheckUI : UIOrderBase
{
    private const float SecondsToLevel = 0.2f;

    private readonly DynamicListProvider<MedalReward> levels = new();

    public PassCheckUI()
    {
        Weight = 20;
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private static PassCheckControl Pass => PassCheckControl.I;

    private MedalExpUI Head => Get<MedalExpUI>("ExpPart");

    private bool ShowsLevels => Get("MedalPart").ActiveSelf;

    /// <summary>Shows the season of today from its begin.</summary>
    public override void Refresh()
    {
        Get<KeyedText>("Season").Key = $"Pass_Season{Pass.LoopIndex}";
        if (Pass.advanceRwdLst is [var best, ..])
            Get<LargeDrawing>("Prize").ShowOwnerOf(best.ID);
        levels.datas = [.. Pass.GetRwdLst().AsEnumerable().Reverse()];
        levels.UpdateList();
        Head.BeginAnew();
        ShowTrack(Pass.IsQualify);
        MoveToLevel(seconds: 0);
    }

    /// <summary>Rewards were taken over it, the paid track was bought, or a day less is left.</summary>
    public override void OnWakeup() => ShowTrack(Pass.IsQualify);

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("ReturnBtn").AddClick(CloseSelf);
        Get<DynamicList>("MedalContent").InitRendererList<MedalItem, MedalReward>(levels);
        TurnWith("medalTog", "MedalPart");
        TurnWith("missionTog", "MissionPart");
        Pass.AddListener(ShowLevel);
        Pass.AddQualifyListener(ShowTrack);
        AtEnd(() =>
        {
            Pass.RemoveListener(ShowLevel);
            Pass.AddQualifyListener(null);
        });
    }

    private void TurnWith(string tab, string part) => Get<Toggle>(tab).Changed.Add(isOn =>
    {
        Get(part).SetActive(isOn);
        if (!isOn)
            return;
        RefreshPart();
        MoveToLevel(SecondsToLevel);
    });

    private void ShowLevel(int level, int exp)
    {
        Head.UpdateExpAndLv(level, exp);
        RefreshPart();
        MoveToLevel(SecondsToLevel);
    }

    private void ShowTrack(bool isQualify)
    {
        Head.RefreshShowUI(isQualify);
        RefreshPart();
    }

    private void RefreshPart()
    {
        Head.RefreshBtnEnable(ShowsLevels);
        if (ShowsLevels)
            levels.RefreshSoft();
        else
            Cells<MedalMissionItem>("MissionScroll").Show(Pass.GetMissionLst(), static (cell, id) => cell.Show(Pass.missionDic[id]));
    }

    private void MoveToLevel(float seconds)
    {
        if (ShowsLevels && levels.datas.Count > 0)
            levels.CenteredWithIndex(Math.Min(levels.datas.Count - Pass.CurLv, levels.datas.Count - 1), seconds);
    }
}
