namespace Proj_pavik;

/// <summary>Has an entry for each event that is held in the group of events at home.</summary>
public sealed class ActiveBaseItem : Component
{
    /// <summary>Its last entry is the one to copy.</summary>
    public SceneObject Content = null!;

    private Cells<ActiveEnterItem>? entries;

    /// <summary>To be called whenever an event may have come or gone.</summary>
    public void InitItem() => (entries ??= new Cells<ActiveEnterItem>(Content)).Show(ActivitySystem.I.GetEntries(), static (entry, activity) => entry.SetData(activity));
}
