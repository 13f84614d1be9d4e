namespace Ferrox;

/// <summary>The outlets of a view's template; the content builder adds it wherever a template names some.</summary>
public sealed class UIOutlet : Outlets, IUIoutlet
{
    public SceneObject MgameObject => SceneObject;

    public IReadOnlyList<OutletInfo> OutletInfos => Entries;
}
