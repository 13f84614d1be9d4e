namespace Proj_pavik;

/// <summary>Shows what the player will meet in a battle: the picture of its boss, or else the planet.</summary>
public sealed class BattlePreview : Component
{
    /// <summary>Shows the number of the mission; <see cref="TitleText"/> shows the name of the boss or planet.</summary>
    public LangText MissionNumberText = null!;

    public LangText TitleText = null!;
    public SceneObject PlanetView = null!;
    public SceneObject BossView = null!;
    public LargeDrawing BossDrawing = null!;

    /// <param name="isMission">Whether the stage belongs to the campaign, so that it has a number that players know.</param>
    /// <returns>Whether the stage has a boss.</returns>
    public bool Show(Stage stage, bool isMission)
    {
        var boss = StageBoss.Find(stage);
        MissionNumberText.Key = "";
        MissionNumberText.Value = isMission ? PlayDataManager.FormatMissionNumberWithTrack(stage.id) : "";
        TitleText.Key = boss?.BossName ?? MissionDictionary.GetParam(stage.id)?.name ?? "";
        PlanetView.SetActive(boss is null);
        BossView.SetActive(boss is not null);
        if (boss is not null)
            BossDrawing.Show(boss);
        return boss is not null;
    }
}
