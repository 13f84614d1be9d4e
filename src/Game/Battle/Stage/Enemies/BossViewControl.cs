namespace Proj_pavik;

/// <summary>The parts of a boss that its phases show, hide and let be hit.</summary>
public sealed class BossViewControl : Component
{
    /// <summary>Where weapons and summoned enemies sit, by the numbers that tables use.</summary>
    public Transform[] InsPoints = [];

    /// <summary>What each view shows and hides.</summary>
    public ShowData[] showDatas = [];

    public SceneObject[] AllColliders = [];

    /// <summary>The colliders of each phase.</summary>
    public List<GoArray> AllStateColliders = [];

    /// <summary>The view at the start, when above 0.</summary>
    public int DefaultShowDatasndex;

    /// <summary>The colliders at the start, when above 0.</summary>
    public int DefaultColliderIndex;

    /// <param name="phase">-1 for none.</param>
    public void SwitchStateCollider(int phase) { }

    public void SwitchView(int view) { }

    public void InitDefaultActive() { }

    public bool CheckCollider2D() => false;

    public SceneObject? RandomOneCollider2D() => null;
}
