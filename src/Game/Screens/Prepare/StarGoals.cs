namespace Proj_pavik.UI.MainMenu;

/// <summary>What the stars of a mission ask for, and which of them the player has.</summary>
internal sealed class StarGoals(UIObject window)
{
    private const int MostStars = 3;

    /// <param name="mission">0 where no stars are to be had.</param>
    public void Show(int mission)
    {
        var goals = EvaluateInfo.BuildMissionEva(mission);
        window.Get("Goals").SetActive(goals.Count > 0);
        for (var i = 0; i < MostStars; i++)
        {
            var line = window.Get($"Goal{i + 1}");
            line.SetActive(i < goals.Count);
            if (i < goals.Count)
                Show(line.Transform, goals[i], goals[i].GetPlayerValue(mission) > 0);
        }
    }

    private static void Show(Transform line, EvaluateInfo goal, bool isReached)
    {
        line.Find("Star")!.GetComponent<KitScale>()!.Show(isReached ? 1 : 0, 1);
        var icon = line.Find("Icon")!.GetComponent<Image>()!;
        // To win needs no sign beside the word.
        icon.SceneObject.SetActive(goal.type != 0);
        icon.SetSpriteAuto(goal.GetIcon());
        line.Find("Words")!.GetComponent<Text>()!.Content = LangText.GetFormat($"Prepare_Goal{goal.type}", goal.TargetValue);
    }
}
