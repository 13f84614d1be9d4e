namespace Pavik.Engine;

/// <summary>The named objects of a template, listed on its root in the order of the file.</summary>
/// <remarks>Templates get the game's own class instead when it derives one from this.</remarks>
public class Outlets : Component
{
    [TemplateField] private List<OutletInfo> entries = [];

    public IReadOnlyList<OutletInfo> Entries => entries;

    /// <summary>The object of that name, or none.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var entry in entries)
            if (entry.Name == name)
                return entry.Object;
        return null;
    }

    /// <summary>Takes the place of one that a used template lists under the same name.</summary>
    internal void Set(string name, SceneObject target)
    {
        entries.RemoveAll(entry => entry.Name == name);
        entries.Add(new OutletInfo { Name = name, Object = target });
    }
}
