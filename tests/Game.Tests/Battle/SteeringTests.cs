/*
 * Steers the player's ship with simulated finger events and compares its place with the expected
 * one, both in the open and near walls, in a maze and at a door. PressFinger sets the point from
 * which movement counts, and each MoveFinger then shifts the ship by the distance since the
 * finger's last place. Both run a single frame, so the result can be read right after the call;
 * extra frames are run where something needs time. Walls keep the ship's middle 6.2 units away
 * from their edges.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class SteeringTests : IDisposable
{
    /// <summary>
    /// Ten pixels on the screen move the ship by one unit. Screen heights grow downwards and the
    /// ship's upwards, so a finger going from 900 to 880 lifts the ship by 2.
    /// </summary>
    private const float UnitsPerPixel = 0.1f;

    /// <summary>
    /// Fields are set in the order in which they are written, so the game runs before the ship is
    /// created in it.
    /// </summary>
    private readonly GameRun game = new();
    private readonly ShipView_Player shipView = PlayerShipFactory.Create().GetShipView();

    public SteeringTests() => game.RunFrames(2);

    private Vector2 ShipPosition => new(shipView.Transform.Position.X, shipView.Transform.Position.Y);

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheShipGoesExactlyAsTheFingerGoes()
    {
        PressFinger(100, 900);
        Assert.Equal(Vector2.Zero, ShipPosition);
        MoveFinger(130, 880);
        Assert.Equal(new Vector2(30, 20) * UnitsPerPixel, ShipPosition);
        game.RunFrames(10);
        Assert.Equal(new Vector2(30, 20) * UnitsPerPixel, ShipPosition);

        // When another finger touches the screen, or the same one after a while, the ship stays where it is and moves from there.
        game.RunFrames(1, new InputEvent(InputKind.PointerUp));
        game.RunFrames(5);
        PressFinger(900, 100);
        MoveFinger(880, 100);
        // Only the 20 pixels to the left since the new press count: 30 - 20 = 10. The jump from
        // the old finger to the new one is ignored.
        Assert.Equal(new Vector2(10, 20) * UnitsPerPixel, ShipPosition);
        MoveFinger(-20000, 100);
        game.RunFrames(60);
        // The finger asks for a place far outside, but the ship stops at the edge, -54, and keeps
        // its height of 2.
        Assert.Equal(new Vector2(-54, 2), ShipPosition);
    }

    [Fact]
    public void TheShipIgnoresFingerMovementsWhilePausedOrHidden()
    {
        PressFinger(100, 900);
        GlobalConstData.IsPause = true;
        MoveFinger(800, 900);
        GlobalConstData.IsPause = false;
        game.RunFrames(5);
        // The 700 pixels that the finger went during the pause are lost and not made up for
        // afterwards.
        Assert.Equal(Vector2.Zero, ShipPosition);

        shipView.SwitchShipControl(false);
        game.RunFrames(5);
        Assert.Equal(Vector2.Zero, ShipPosition);
        MoveFinger(810, 900);
        // With the switch off, the ship still follows the finger, but left and right are reversed.
        Assert.Equal(new Vector2(-10, 0) * UnitsPerPixel, ShipPosition);
        shipView.ResetLingmindu(200);
        MoveFinger(820, 900);
        // At 200 the ship moves twice as far: 10 more pixels add -20 to the -10 from before.
        Assert.Equal(new Vector2(-30, 0) * UnitsPerPixel, ShipPosition);

        shipView.SwitchViewActive(false);
        MoveFinger(100, 900);
        shipView.Transform.Position = new Vector3(0, -50, 0);
        shipView.SwitchViewActive(true);
        game.RunFrames(5);
        // The finger went 720 pixels while the ship was hidden. The ship must stay where it was
        // put, without a jump when it is shown again.
        Assert.Equal(new Vector2(0, -50), ShipPosition);
    }

    [Fact]
    public void TheShipKeepsClearOfObstacles()
    {
        AddWall(-4, new Vector2(2, 400));
        PressFinger(500, 900);

        // The wall is 3 units from the ship's middle, which is too near, so it pushes the ship aside.
        MoveFinger(500, 800);
        // The wall's edge is at -4 + 1 = -3, and 6.2 units from there is 3.2.
        Assert.Equal(3.2f, ShipPosition.X, 0.01f);
        Assert.True(ShipPosition.Y > 5);
    }

    [Fact]
    public void NoFingerMovementTakesTheShipIntoOrThroughAWall()
    {
        var block = AddWall(0, new Vector2(20, 20));
        var wall = block.Transform;
        wall.Position = new Vector3(13, 13, 0);
        PressFinger(500, 900);
        // The finger leads to (10, 10), which is inside the block that reaches from 3 to 23 on
        // both axes.
        MoveFinger(600, 800);
        Assert.False(block.ContainsPoint(ShipPosition));

        block.Size = new Vector2(20, 4);
        wall.Position = new Vector3(ShipPosition.X, ShipPosition.Y + 40, 0);
        // A high time scale makes each frame cover more time, and the finger asks for 70 units at
        // once, although the wall is only 40 away. A check of the end point alone would miss the
        // wall.
        Time.Scale = 6;
        MoveFinger(600, 100);
        Assert.Equal(wall.Position.Y - 2 - 6.2f, ShipPosition.Y, 0.01f);

        // A finger that moves slowly must not lead the ship into the wall, either.
        PressFinger(600, 500);
        for (var y = 490; y > 400; y -= 10)
            MoveFinger(600, y);

        Assert.Equal(wall.Position.Y - 2 - 6.2f, ShipPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3.5f)]
    public void TheShipStaysInTheMazesCorridorsAtAnyFrameRate(float scale)
    {
        const float Cell = 12;
        var maze = new SceneObject("maze");
        // The maze is switched off while its plan is set, so that the plan is there when the maze
        // becomes active.
        maze.SetActive(false);
        maze.AddComponent<MazeRows>().Plan = ["#####", "#...#", "#.#.#", "#...#", "#####"];
        maze.SetActive(true);
        shipView.GetComponent<ShipControl>()!.Destroy();
        shipView.AddComponent<ShipControl_Maze>().MazeStart = true;
        shipView.Transform.Position = new Vector3(-Cell, Cell, 0);
        game.RunFrames(2);

        Time.Scale = scale;
        var random = new SeededRandom(1);
        var finger = new Vector2(500, 900);
        var seen = new HashSet<(float, float)>();
        PressFinger(500, 900);
        for (var i = 0; i < 3000; i++)
        {
            // The finger moves by random distances, from one pixel to hundreds.
            var reach = 1 << random.Range(0, 10);
            finger += new Vector2(random.Range(-reach, reach + 1), random.Range(-reach, reach + 1));
            MoveFinger((int)finger.X, (int)finger.Y);
            seen.Add((MathF.Round(ShipPosition.X / Cell), MathF.Round(ShipPosition.Y / Cell)));
        }

        // The eight cells form the ring around the middle block. All of them must have been
        // visited, so the ship didn't get stuck, and no other cell may appear, so it never went
        // into a wall.
        Assert.Equal([(-1, -1), (-1, 0), (-1, 1), (0, -1), (0, 1), (1, -1), (1, 0), (1, 1)], seen.Order());
    }

    [Fact]
    public void AShipCoveredByAWallCanLeaveItButNotEnterAnotherWall()
    {
        var cover = AddWall(0, new Vector2(20, 20)).Transform;
        var next = AddWall(40, new Vector2(20, 20)).Transform;
        PressFinger(500, 900);
        MoveFinger(510, 900);
        Assert.Equal(new Vector2(10, 0) * UnitsPerPixel, ShipPosition);
        MoveFinger(1000, 900);
        game.RunFrames(10);
        // The next wall's edge is at 40 - 10 = 30. The wall that covers the ship at the start
        // doesn't hold it back.
        Assert.Equal(30 - 6.2f, ShipPosition.X, 0.01f);

        // A wall that is too near pushes the ship back, but not into another wall.
        var place = ShipPosition;
        (cover.Position, next.Position) = (new Vector3(place.X - 13, 0, 0), new Vector3(place.X + 13, 0, 0));
        MoveFinger(1010, 900);
        // Both walls are now 3 units from the ship's middle, one on each side. Neither may push it
        // into the other, so it stays.
        Assert.Equal(place, ShipPosition);
    }

    [Fact]
    public void AMazeDoorClosesOnlyAfterTheShipHasLeft()
    {
        var maze = new SceneObject("maze");
        maze.SetActive(false);
        maze.AddComponent<MazeRows>().Plan = ["...", "#1#", "..."];
        maze.SetActive(true);

        // The door is due to close, but it waits because the ship is inside.
        game.RunFrames(180);
        PressFinger(500, 900);
        MoveFinger(500, 700);
        game.RunFrames(30);
        // The finger went 200 pixels up, which takes the ship 20 units up and out of the doorway,
        // so the door can close now.
        Assert.Equal(new Vector2(0, 20), ShipPosition);
        MoveFinger(500, 900);
        game.RunFrames(5);
        // The closed door reaches 6 units up from the middle, and 6.2 more make 12.2, where the
        // ship must stop on its way back.
        Assert.Equal(12.2f, ShipPosition.Y, 0.01f);

        // By now the door is open again.
        game.RunFrames(60);
        MoveFinger(500, 1100);
        game.RunFrames(5);
        Assert.True(ShipPosition.Y < 0);
    }

    /// <summary>
    /// The size is the full width and height, so a wall of 20 reaches 10 to each side. The collider
    /// is returned because some tests move or resize the wall later.
    /// </summary>
    private static BoxCollider AddWall(float x, Vector2 size)
    {
        var wall = new SceneObject("wall") { Layer = 14 };
        wall.Transform.Position = new Vector3(x, 0, 0);
        var block = wall.AddComponent<BoxCollider>();
        block.Size = size;
        return block;
    }

    private void PressFinger(int x, int y) => game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(x, y)));

    private void MoveFinger(int x, int y) => game.RunFrames(1, new InputEvent(InputKind.PointerMove, new Vector2(x, y)));
}
