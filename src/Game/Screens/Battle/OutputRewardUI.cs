namespace Proj_pavik.UI.MainMenu;

/// <summary>What a mission can bring. Opened with its row.</summary>
public sealed class OutputRewardUI : UIOrderBase
{
    private const int FirstMission = 1001;
    private const int MostStars = 3;

    public OutputRewardUI() => Weight = 55;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        if ((GetArg<Mission>(0) ?? MissionDictionary.GetParam(FirstMission)) is { } mission)
            Show(mission);
        BannerADControl.I.Accompany(this);
    }

    private void Show(Mission mission)
    {
        Get<Text>("TitleText").Content = LangText.GetText(mission.name);
        Get<KitScale>("Stars").Show(PlayDataManager.Instance.GetStarCount(mission), MostStars);
        foreach (var item in ItemDropHelper.OnlyKnown(ItemDropHelper.ParseToUserItemDataWithoutSame(mission.resourcespreview)))
        {
            var cell = new BoxRewardItem();
            cell.Instantiate(Get("BoxRewardItem"), Get("Content_Reward").Transform);
            cell.SetData(item, showName: false);
            cell.SetItemVisible(frame: true, name: false, count: false, icon: true, iconNode: true);
        }
    }
}
