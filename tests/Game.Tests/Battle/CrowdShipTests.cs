using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests the ships of a crowd. They fly to the player, or far down if there is no player.</summary>
public sealed class CrowdShipTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void CrowdShipsStopAtWallsAndStandStillOnceRemovedFromTheCrowd()
    {
        var walls = SceneObject.CreateTemplate("walls");
        new SceneObject("wall", walls.Transform).AddComponent<BoxCollider>().Size = new Vector2(200, 2);
        walls.AddComponent<ObstacleCollect>();
        var crowd = new SceneObject("crowd").AddComponent<GameMainManager>();
        walls.Clone();
        var (held, free) = (CreateShip(new Vector2(0, 20)), CreateShip(new Vector2(150, 20)));
        game.RunFrames(600);
        Assert.InRange(held.Transform.Position.Y, 5.5f, 7);
        Assert.True(free.Transform.Position.Y < -50);
        // The held ship has flown only straight down. A ship isn't turned while it flies exactly along an axis.
        Assert.Equal(Vector3.UnitY, held.Transform.Up);
        Assert.True(free.Transform.Up.Y < 0);

        crowd.DeleteAgent(free);
        var place = free.Transform.Position;
        game.RunFrames(60);
        Assert.Equal((-1, place), (free.sid, free.Transform.Position));

        GameAgent CreateShip(Vector2 position)
        {
            var ship = new SceneObject("ship").AddComponent<GameAgent>();
            crowd.CreatAgent(ship.SceneObject, position);
            return ship;
        }
    }
}
