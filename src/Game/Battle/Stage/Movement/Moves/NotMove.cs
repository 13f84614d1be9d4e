namespace Proj_pavik;

/// <summary>Lets an enemy team wait; if the row gives no time, for ever.</summary>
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
