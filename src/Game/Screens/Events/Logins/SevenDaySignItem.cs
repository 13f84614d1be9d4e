/*
 * Fills a mission's cell from its config row and from the state and progress that
 * SevenDailySignControl holds. The click handlers are added in Awake and read missionId at the
 * moment of the click, so they follow whichever mission SetData stored last.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A mission of the player's first week, in the list of <see cref="SevenDaySignUI"/>.</summary>
public sealed class SevenDaySignItem : BaseItem
{
    private int missionId;

    private static SevenDailySignControl SevenDailySignControl => SevenDailySignControl.I;

    public void SetData(int mission)
    {
        missionId = mission;
        // An id without a row leaves the texts and buttons as they were.
        if (SevenSignMissionDictionary.GetParam(missionId) is not { } row)
            return;
        var state = SevenDailySignControl.GetMissionState(missionId);
        var progress = SevenDailySignControl.GetMissionProgress(missionId);
        Get<Text>("text_jifen").Content = $"+{row.Score}";
        // A mission with a stage puts the formatted stage number into its text; otherwise the
        // target count goes there.
        Get<Text>("text_mission").Content = row.StageId > 0
            ? LangText.GetFormat(row.lang_ID, PlayDataManager.FormatMissionNumber(row.StageId))
            : LangText.GetFormat(row.lang_ID, row.Count);
        Get<Text>("text_progress").Content = ProgressFormatter.Format(progress, row.Count);
        // The cast avoids integer division, so 3 of 4 gives 0.75 instead of 0, and Math.Max
        // prevents division by a Count of 0.
        Get<KitBar>("img_progress").Show((float)progress / Math.Max(1, row.Count), isAnimated: false);
        Get<KitIndicator>("Ground").IsLit = state == SignMissionState.Finished;
        Get("btn_go").SetActive(state == SignMissionState.Unfinished);
        Get("btn_getReward").SetActive(state == SignMissionState.Finished);
        Get("img_claimed").SetActive(state == SignMissionState.Claimed);
        Cells<BoxRewardItem>("reward").Show(TempDataManager.SplitRewards(row.Reward), isTaken: state == SignMissionState.Claimed);
    }

    protected override void Awake()
    {
        Get<Button>("btn_getReward").AddClick(() => SevenDailySignControl.TryGetMissionReward(missionId));
        Get<Button>("btn_go").AddClick(() => SevenDailySignControl.GoToMission(missionId));
    }
}
