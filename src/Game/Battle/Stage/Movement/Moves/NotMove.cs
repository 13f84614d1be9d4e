namespace Proj_pavik;

/// <summary>Waits; without a time for ever.</summary>
public sealed class NotMove : MoveActionBase
{
    public override void Move(float elapsed)
    {
        if (MoveActionRef.MoveTime <= 0)
            return;
        mLeftTime -= elapsed;
        if (mLeftTime <= 0)
            OnComplete();
    }
}
