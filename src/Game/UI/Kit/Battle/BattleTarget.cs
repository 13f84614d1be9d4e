namespace Proj_pavik;

/// <summary>Shows what the player will meet in a battle: the picture of its boss, or else the planet.</summary>
public sealed class BattleTarget : Component
{
    /// <summary>Shows the number of the mission; <see cref="Title"/> shows the name of the boss or planet.</summary>
    public LangText MissionNumber = null!;

    public LangText Title = null!;
    public SceneObject Planet = null!;
    public SceneObject Boss = null!;
    public LargeDrawing BossDrawing = null!;

    /// <param name="isMission">Whether the stage belongs to the campaign, so that it has a number that players know.</param>
    /// <returns>Whether the stage has a boss.</returns>
    public bool Show(Stage stage, bool isMission)
    {
        var boss = StageBoss.Find(stage);
        MissionNumber.Key = "";
        MissionNumber.Value = isMission ? PlayDataManager.GetMissionNumberWithTrack(stage.id) : "";
        Title.Key = boss?.BossName ?? MissionDictionary.GetParam(stage.id)?.name ?? "";
        Planet.SetActive(boss is null);
        Boss.SetActive(boss is not null);
        if (boss is not null)
            BossDrawing.Show(boss);
        return boss is not null;
    }
}
