namespace Proj_pavik;

/// <summary>The buttons for all current events, in the group of events on the home screen.</summary>
public sealed class ActiveBaseItem : Component
{
    /// <summary>The parent of the buttons. Its last child is the one that is copied for each event.</summary>
    public SceneObject Content = null!;

    private Cells<ActiveEnterItem>? entryCells;

    /// <summary>Updates the buttons. To be called whenever an event may have begun or ended.</summary>
    public void InitItem()
    {
        entryCells ??= new Cells<ActiveEnterItem>(Content);
        entryCells.Show(ActivitySystem.I.GetHomeActivities(), static (entry, activity) => entry.SetData(activity));
    }
}
