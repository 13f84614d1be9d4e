namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the goals that bring the stars of a mission, and shows which of them the player has reached.</summary>
internal sealed class StarGoalsView(UIObject window)
{
    private const int MaxStars = 3;

    /// <param name="mission">The id of the mission, or 0 if the battle has no stars.</param>
    public void Show(int mission)
    {
        var goals = EvaluateInfo.BuildMissionEva(mission);
        window.Get("Goals").SetActive(goals.Count > 0);
        for (var i = 0; i < MaxStars; i++)
        {
            var line = window.Get($"Goal{i + 1}");
            line.SetActive(i < goals.Count);
            if (i < goals.Count)
                ShowGoal(line.Transform, goals[i], goals[i].GetPlayerValue(mission) > 0);
        }
    }

    private static void ShowGoal(Transform line, EvaluateInfo goal, bool isReached)
    {
        line.Find("Star")!.GetComponent<KitMarkRow>()!.Show(isReached ? 1 : 0, 1);
        var icon = line.Find("Icon")!.GetComponent<Image>()!;
        // The goal to win (type 0) has no icon.
        icon.SceneObject.SetActive(goal.type != 0);
        icon.SetSpriteAuto(goal.GetIcon());
        line.Find("Words")!.GetComponent<Text>()!.Content = LangText.GetFormat($"Prepare_Goal{goal.type}", goal.TargetValue);
    }
}
