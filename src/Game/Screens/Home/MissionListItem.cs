/*
 * Shows a mission's number, name, track, icon and stars, with one button to fly it and another to
 * collect its reward. The second button appears only while PlayDataManager reports a reward to
 * collect, and onPaid runs once that is claimed.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>One mission of <see cref="MissionListUI"/>.</summary>
public sealed class MissionListItem : BaseItem
{
    private const int Chapter = 1000;
    private const int Track = 100;

    private static readonly Color Missing = Color.FromBytes(70, 84, 140);

    /// <param name="onPaid">Called when the mission's stars have paid.</param>
    public void Show(Mission mission, Action onPaid)
    {
        // The id holds chapter, track and number: 3205 gives chapter 3, track 2 and number 5,
        // shown as "3-5". Track 0 has no label.
        var track = mission.id % Chapter / Track;
        Get<Text>("Number").Content = $"{mission.id / Chapter}-{mission.id % Track}";
        Get<Text>("Name").Content = LangText.GetText(mission.name);
        Get<Text>("Track").Content = track == 0 ? "" : LangText.GetText($"MissionList_Track{track}");
        Get<Image>("Icon").SetSpriteAuto(mission.Sprite);
        var stars = PlayDataManager.Instance.GetStarCount(mission);
        // With 2 stars, Star1 and Star2 turn white and Star3 gets the dark colour.
        for (var i = 0; i < 3; i++)
            Get<Image>($"Star{i + 1}").Color = i < stars ? Color.White : Missing;

        Get<Button>("Fly").AddClick(() => Fly(mission.id));
        var pays = PlayDataManager.Instance.HasCanGetRwd(mission.id);
        Get("Pay").SetActive(pays);
        Get<Button>("Pay").AddClick(() => Pay(mission, onPaid));
    }

    private static void Fly(int missionId)
    {
        // A second click comes when the battle is on its way.
        if (GlobalConstData.CompairBattleStatus(BattleEnum.Home))
            HomeControl.I.EnterBattle(missionId, [], (int)ReportGameMode.LevelMode, UIEnum.SelectMissionUI, null);
    }

    private static void Pay(Mission mission, Action onPaid)
    {
        // Read before the claim on the next line, as the message has to list what was still open
        // until then.
        var items = PlayDataManager.Instance.GetOpenRewards(mission.id);
        PlayDataManager.Instance.GetMissionFinishReward(mission.id);
        EasyFunction.ShowMessage(string.Join('\n', items.Select(static item => $"{LangText.GetText(STRItemDictionary.GetParam(item.ID)?.Name)} +{item.Num}")));
        onPaid();
    }
}
