namespace Proj_pavik;

/// <summary>A bullet that a harmful beam connects with another one: the bullet with the same link id that has waited longest.</summary>
public sealed class VlyBullet_Link : VlyBullet
{
    /// <summary>The component that draws the beam.</summary>
    public LaserRenderCtr? renderCtr;

    private readonly Damager_Continuity damager = new();
    private readonly Damager_Linker linkDamager = new();
    private VlyBullet_Link? partner;

    // The value of partner.ReleaseCount when the link began. If it has changed, the partner has been back in its pool, and the link is over.
    private int partnerReleaseCount;

    private int linkId;
    private bool canLink;

    private static VlyLinkManager LinkManager => StageSingleControl.Instance.VlyLinkManager;

    public override void SetActive(bool isShown)
    {
        if (!isShown && canLink)
        {
            partner = null;
            LinkManager.RemoveBullet_Link(this, linkId);
            linkDamager.ClearLinkGB();
        }

        base.SetActive(isShown);
    }

    protected override void OnShot()
    {
        if (renderCtr is not null)
        {
            linkId = (int)bulletInfo.GetParam(0);
            var mask = BattleHelper.GetBulletDamageLayerMask(SceneObject.Layer);
            damager.InitDamager(Transform, bulletInfo, mask, radius: bulletInfo.GetParam(1), seconds: bulletInfo.GetParam(2));
            linkDamager.Init(Transform, renderCtr, bulletInfo);
            canLink = true;
            SetPartner(LinkManager.GetBullet_Link(linkId));
        }

        base.OnShot();
    }

    protected override void UpdateMove(float elapsed)
    {
        ApplyTurnRate(elapsed);
        Advance(elapsed);
        ApplyToTransform();
    }

    protected override void OnLateFrame()
    {
        if (!m_shooting || !canLink)
            return;
        damager.Update(Time.Delta);
        if (partner is null)
            return;
        if (VlyUtil.IsTargetable(partner.Transform) && partner.ReleaseCount == partnerReleaseCount)
            linkDamager.UpdateLaser();
        else
            SetPartner(null);
    }

    private void SetPartner(VlyBullet_Link? candidate)
    {
        partner = candidate;
        if (candidate is not null)
        {
            partnerReleaseCount = candidate.ReleaseCount;
            linkDamager.SetLinkGB(candidate.Transform);
            return;
        }

        linkDamager.ClearLinkGB();
        LinkManager.AddBullet_Link(this, linkId);
    }
}
