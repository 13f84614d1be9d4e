namespace Proj_pavik;

/// <summary>Fans whose bullets fly in waves.</summary>
public class VlySinWaveBulletNwayShot : VlyBaseShot
{
    public override void Shot() { }
}
