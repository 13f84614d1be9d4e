namespace Proj_pavik;

/// <summary>Brings each place to its own point around the team's middle.</summary>
public abstract class FormationAtion : PlacesMove
{
    public override void Move(float elapsed)
    {
        mLeftTime -= elapsed;
        MovePlaces(elapsed);
    }

    /// <param name="position">In the row's list of places.</param>
    protected abstract Vector3 GetFormationPos(int position);

    protected sealed override Vector3 TargetOf(int position, Transform place) => GetFormationPos(position);
}
