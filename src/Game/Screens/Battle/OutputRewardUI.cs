namespace Proj_pavik.UI.MainMenu;

/// <summary>What a mission can bring. Opened with its row.</summary>
public sealed class OutputRewardUI : UIOrderBase
{
    private const int FirstMission = 1001;

    public OutputRewardUI() => Weight = 55;

    public override void Dispose()
    {
        base.Dispose();
        BannerADControl.I.ChechClose(GetType().FullName!);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        if ((GetArg<Mission>(0) ?? MissionDictionary.GetParam(FirstMission)) is { } mission)
            Show(mission);
        BannerADControl.I.ChechCanShow(GetType().FullName!);
    }

    private void Show(Mission mission)
    {
        Get<Text>("TitleText").Content = LangText.GetText(mission.name);
        var earned = PlayDataManager.Instance.GetStarCount(mission);
        foreach (var (place, star) in Get("Stars").GetChildrenTransform().Index())
            StarLines.ShowStar(star.GetComponent<Image>()!, place < earned);
        foreach (var id in mission.resourcespreview.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var cell = new BoxRewardItem();
            cell.Instantiate(Get("BoxRewardItem"), Get("Content_Reward").Transform);
            cell.SetData(new UserItemData(Utils_Mathf.StrToInt(id), 1), showName: false);
            cell.SetItemVisible(frame: true, name: false, count: false, icon: true, iconNode: true);
        }
    }
}
