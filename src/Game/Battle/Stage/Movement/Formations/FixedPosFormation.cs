namespace Proj_pavik;

/// <summary>Gives each place the point that its row names.</summary>
public sealed class FixedPosFormation : FormationAtion
{
    protected override Vector3 GetFormationPos(int position) => new(Values[2 * position], Values[2 * position + 1], 0);
}
