namespace Proj_pavik;

/// <summary>Shows where a battle leads: a boss in person, or else the planet.</summary>
public sealed class BattleTarget : Component
{
    /// <summary>Tells the mission's number, and <see cref="Title"/> who or what waits there.</summary>
    public LangText Note = null!;

    public LangText Title = null!;
    public SceneObject Planet = null!;
    public SceneObject Boss = null!;
    public LargeDrawing BossDrawing = null!;

    /// <param name="isMission">Whether it belongs to the campaign, and so has a number that players know.</param>
    /// <returns>Whether a boss waits there.</returns>
    public bool Show(Stage stage, bool isMission)
    {
        var boss = StageBoss.Find(stage);
        Note.Key = "";
        Note.Value = isMission ? PlayDataManager.GetFullNumber(stage.id) : "";
        Title.Key = boss?.BossName ?? MissionDictionary.GetParam(stage.id)?.name ?? "";
        Planet.SetActive(boss is null);
        Boss.SetActive(boss is not null);
        if (boss is not null)
            BossDrawing.Show(boss);
        return boss is not null;
    }
}
