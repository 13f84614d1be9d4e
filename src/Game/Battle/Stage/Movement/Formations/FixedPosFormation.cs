namespace Proj_pavik;

/// <summary>A formation in which the table row gives each enemy its own point.</summary>
public sealed class FixedPosFormation : FormationAtion
{
    protected override Vector3 GetFormationPos(int position) => new(Values[2 * position], Values[2 * position + 1], 0);
}
