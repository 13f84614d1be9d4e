namespace Proj_pavik;

/// <summary>Exploring as a whole.</summary>
public sealed class ExploreSystemControl : Singleton<ExploreSystemControl>
{
    public void InitModel() { }
}
