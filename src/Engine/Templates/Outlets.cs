namespace Pavik.Engine;

/// <summary>The named objects of a template, listed on its root in the order of the file.</summary>
/// <remarks>If the game derives a class from this one, templates get that class instead.</remarks>
public class Outlets : Component
{
    [TemplateField] private List<OutletInfo> entries = [];

    public IReadOnlyList<OutletInfo> Entries => entries;

    /// <summary>The object of that name; null if there is none.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var entry in entries)
            if (entry.Name == name)
                return entry.Object;
        return null;
    }

    /// <summary>Lists an object under a name, in place of any object that a used template has listed under the same name.</summary>
    internal void Set(string name, SceneObject target)
    {
        entries.RemoveAll(entry => entry.Name == name);
        entries.Add(new OutletInfo { Name = name, Object = target });
    }
}
