/*
 * Shows a button for each answer that has a row and hands the tapped answer's id to the base
 * class, which accepts one decision per event.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where somebody talks to the player, who can choose between up to two answers.</summary>
public sealed class TalkEventUI : IEventBase_New
{
    public SceneObject option1 = null!;
    public SceneObject option2 = null!;
    public Button btn1 = null!;
    public Button btn2 = null!;
    public Text Text1 = null!;
    public Text Text2 = null!;

    /// <summary>
    /// The window reads this after InitEvent has set both buttons; if neither is shown, it shows
    /// its own.
    /// </summary>
    public override bool HasLeaveButton => option1.ActiveSelf || option2.ActiveSelf;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        ShowOption(1, row.option1, option1, Text1);
        // An id of 0 hides the second button without a log entry.
        if (row.option2 > 0)
            ShowOption(2, row.option2, option2, Text2);
        else
            option2.SetActive(false);
    }

    protected override void OnCreated()
    {
        // The id is read at the tap, so one binding serves later events too.
        btn1.AddClick(() => Answer(exEvent.option1));
        btn2.AddClick(() => Answer(exEvent.option2));
    }

    private void ShowOption(int number, int option, SceneObject place, Text words)
    {
        var isThere = EventOptionDictionary.Contain(option);
        place.SetActive(isThere);
        if (isThere)
            words.Content = GetAnswerText(option);
        else
            Utils_Log.ExploreLog($"Event {exEvent.id} option{number}:{option} is null");
    }
}
