namespace Proj_pavik;

/// <summary>Gold: it flies straight to the player once it is let go.</summary>
public sealed class AutoMove_Line : AutoMove
{
    /// <summary>A shorter step means that it has arrived.</summary>
    private const float Arrived = 0.1f;

    private bool ableMove;

    protected override int Attraction => Constants.GoldAttractSpeed;

    /// <param name="direction">The way in which it was thrown.</param>
    public void SetMoveData(bool isReleased, Vector3 direction) => ableMove = isReleased;

    // Without a row, so that whoever takes it gets gold.
    protected override void OnStarted() { }

    protected override void OnFrame()
    {
        // Nothing arrives while the game is paused.
        if (!ableMove || Time.Delta == 0)
            return;
        Age();
        if (!IsPlayerAlive)
        {
            var (place, field) = (Transform.Position, GlobalConstData.MoveRectSize);
            if (Math.Abs(place.X) > field.X || place.Y < -field.Y)
                SceneObject.Destroy();
        }
        else if (Fly() < Arrived && TryCollect())
        {
            StageConstData.BattleGoldNum++;
            SceneObject.Destroy();
        }
    }
}
