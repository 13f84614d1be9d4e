/*
 * Cuts the sweeping beam at an obstacle or, if its ray meets none, at the first ship in the box
 * cast, and strikes that ship when a hit is due.
 */
namespace Proj_pavik;

/// <summary>A sweeping beam that ends at the first thing it meets.</summary>
public sealed class VlyEnhanceLaserShot : SweepingBeam
{
    /// <summary>
    /// Stays set until a ship is struck, so a hit that falls due over empty space lands on the next
    /// contact.
    /// </summary>
    private bool isHitDue;

    protected override void UpdateBeam()
    {
        base.UpdateBeam();
        isHitDue |= CountDueHits() > 0;
        var (from, way) = (Transform.Position.AsVector2(), RotatingPart.Up.AsVector2());
        var length = lengthRate * MaxLength;
        var isBlocked = Contacts.RayCast(from, way, out var hit, length, blockLayerMask);
        var hasStruck = !isBlocked && Contacts.BoxCast(from, HitBoxSize, 0, way, out hit, length, hitLayerMask);
        if (isBlocked || hasStruck)
        {
            length = Vector2.Distance(from, hit.Point);
            lengthRate = length / MaxLength;
        }

        Draw(length, isBlocked || hasStruck);
        if (!hasStruck || !isHitDue)
            return;
        isHitDue = false;
        Strike(hit);
    }
}
