namespace Proj_pavik;

/// <summary>The base of formations: each enemy of the team flies to its own point around the team's middle.</summary>
public abstract class FormationAtion : TeamPositionMove
{
    public override void Move(float elapsed)
    {
        mLeftTime -= elapsed;
        MoveToTargets(elapsed);
    }

    /// <param name="position">The index in the row's list of enemies.</param>
    protected abstract Vector3 GetFormationPos(int position);

    protected sealed override Vector3 GetTargetPosition(int position, Transform place) => GetFormationPos(position);
}
