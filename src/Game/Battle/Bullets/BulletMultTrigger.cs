namespace Proj_pavik;

/// <summary>Receives hits for a ship of several colliders.</summary>
public sealed class BulletMultTrigger : BulletTrigger
{
    public BulletTriggerAgency[] bulletTriggerAgencies = [];

    public void SwitchAgency(bool on) { }
}
