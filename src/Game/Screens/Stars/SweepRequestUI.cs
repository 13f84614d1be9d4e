/*
 * Looks up the mission by the id in the first window argument and fills one text line per goal; if
 * no mission has that id, the lines stay untouched, but the close buttons and the banner request
 * still work the same way.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the goals that bring the stars of a mission, and shows which of them the player has reached. Opened with the mission's id.</summary>
public sealed class SweepRequestUI : UIOrderBase
{
    private static readonly Color MetColor = Color.White;
    private static readonly Color UnmetColor = Color.FromBytes(185, 200, 246);

    public SweepRequestUI() => Weight = 55;

    protected override void Awake()
    {
        Get<Button>("Background").AddClick(CloseSelf);
        Get<Button>("CloseBtn").AddClick(CloseSelf);
        base.Awake();
        if (MissionDictionary.GetParam(GetArg<int>(0)) is { } mission)
            ShowRequests(mission);
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void ShowRequests(Mission mission)
    {
        Get<Text>("Name").Content = LangText.GetText(mission.name);
        foreach (var (place, condition) in EvaluateInfo.BuildMissionEva(mission.id).Index())
        {
            // The index starts at 0 and the names at Request1, so the goal at index 2 goes to
            // Request3. The layout needs a line for each goal returned.
            var line = Get<Text>($"Request{place + 1}");
            // Only state 1 counts as reached; any other value shows the goal as unmet.
            var isMet = PlayDataManager.Instance.GetStarState(mission, condition.type) == 1;
            line.Content = condition.GetDesText();
            line.Color = isMet ? MetColor : UnmetColor;
            line.GetComponentInChildren<KitMarkRow>()!.Show(isMet ? 1 : 0, 1);
        }
    }
}
