namespace Proj_pavik.UI.MainMenu;

/// <summary>The missions that the player has reached, the newest first: to fly them, and to take what their stars bring.</summary>
public sealed class MissionListUI : BaseUI
{
    private readonly List<MissionListItem> items = [];
    private Transform list = null!;
    private SceneObject pattern = null!;
    private Text stars = null!;

    public MissionListUI() => OpenAnim = EUIAnim.ScaleIn;

    public override void Refresh()
    {
        stars.Content = $"{StarCollectControl.I.TotalStar}";
        items.ForEach(static item => item.Dispose());
        items.Clear();
        foreach (var mission in GetReached())
        {
            var item = new MissionListItem();
            item.Instantiate(pattern, list);
            item.Show(mission, Refresh);
            items.Add(item);
        }
    }

    protected override void InitializeComponent()
    {
        list = Get("List").Transform;
        pattern = Get("Mission");
        stars = Get<Text>("Stars");
    }

    // Harder tracks come after the campaign that opens them.
    private static IEnumerable<Mission> GetReached()
        => from track in Enum.GetValues<MissionMode>()
           from chapter in ChapterDictionary.GetParamList().AsEnumerable().Reverse()
           from place in chapter.Missions.Reverse()
           let id = PlayDataManager.GetMissionIdByMode(place, track)
           where MissionDictionary.Contain(id) && PlayDataManager.Instance.GetMissionFinishState(id) >= MissionFinishState.Unlock
           select MissionDictionary.GetParam(id);
}
