namespace Proj_pavik;

/// <summary>Sends the enemies of a team to random points in a rectangle.</summary>
public sealed class RandomPosFormation : FormationAtion
{
    protected override Vector3 GetFormationPos(int position)
        => new(Randomness.Shared.Range(Values[0], Values[1]), Randomness.Shared.Range(Values[2], Values[3]), 0);
}
