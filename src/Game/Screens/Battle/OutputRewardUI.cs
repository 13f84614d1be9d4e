/*
 * Fills itself once, in Awake: it takes the mission from the first argument, shows its title and
 * stars, and turns its reward preview into a row of cells.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that shows what rewards a mission can bring. Its argument is the row of the mission.</summary>
public sealed class OutputRewardUI : UIOrderBase
{
    private const int FirstMissionId = 1001;
    private const int MaxStars = 3;

    public OutputRewardUI() => Weight = 55;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
        // Without an argument, mission 1001 is used; if that has no row either, the window opens
        // with its texts and cells unfilled.
        if ((GetArg<Mission>(0) ?? MissionDictionary.GetParam(FirstMissionId)) is { } mission)
            ShowMission(mission);
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void ShowMission(Mission mission)
    {
        Get<Text>("TitleText").Content = LangText.GetText(mission.name);
        Get<KitMarkRow>("Stars").Show(PlayDataManager.Instance.GetStarCount(mission), MaxStars);
        var rewards = ItemDropHelper.FilterKnownItems(ItemDropHelper.ParseToUserItemDataWithoutSame(mission.resourcespreview));
        Cells<BoxRewardItem>("Content_Reward").Show(rewards, static (cell, item) =>
        {
            cell.SetData(item, showName: false);
            // The cells show which items can drop, not how many, so the number is hidden after
            // SetData has filled the cell.
            cell.SetNumTxtVisible(false);
        });
    }
}
