namespace Ferrox;

/// <summary>The component with the outlets of a view's template. The engine adds it when it creates the objects of a template that names outlets.</summary>
public sealed class UIOutlet : Outlets, IUIoutlet
{
    public SceneObject MgameObject => SceneObject;

    public IReadOnlyList<OutletInfo> OutletInfos => Entries;
}
