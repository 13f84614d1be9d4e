namespace Proj_pavik;

/// <summary>Knows the bullets that link up with each other; no kind of bullet does so yet.</summary>
[StandIn("linked bullets")]
public sealed class VlyLinkManager : IStageSingle
{
    public void ClearBullet_Link() { }

    public void ReInit() { }

    public void Release() => ClearBullet_Link();
}
