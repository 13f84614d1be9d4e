namespace Proj_pavik;

/// <summary>Turns the box colliders on and below its object into obstacles, which the horde flies around. Their rotation is ignored.</summary>
public sealed class ObstacleCollect : Component
{
    protected override void OnCreated()
    {
        if (GameMainManager.Instance is not { } manager)
            return;
        foreach (var box in SceneObject.GetComponentsInChildren<BoxCollider>())
        {
            var middle = box.Transform.Position.AsVector2();
            var half = box.Size * box.Transform.WorldScale.AsVector2() / 2;
            var across = half with { Y = -half.Y };
            manager.AddObstacle([middle + half, middle - across, middle - half, middle + across]);
        }
    }
}
