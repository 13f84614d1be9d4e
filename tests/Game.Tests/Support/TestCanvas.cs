namespace Pavik.Game.Tests;

/// <summary>An interface for tests, with elements side by side and a finger that touches them.</summary>
internal sealed class TestCanvas
{
    private const float MiddleY = 960;

    private readonly GameRun game;
    private readonly int finger;

    public TestCanvas(GameRun run, int finger = 0)
    {
        this.game = run;
        this.finger = finger;
        Root.AddComponent<Canvas>();
        Root.AddComponent<EventSystem>();
    }

    public SceneObject Root { get; } = new("canvas", hasRect: true);

    /// <summary>Adds an object that takes pointers, 100 units wide around that x.</summary>
    public SceneObject AddElement(string name, float x, Transform? parent = null)
    {
        var added = new SceneObject(name, parent ?? Root.Transform, hasRect: true);
        added.Transform.Position = new Vector3(x, MiddleY, 0);
        added.AddComponent<EmptyGraphic>();
        return added;
    }

    public void Press(float x) => game.RunFrames(1, new InputEvent(InputKind.Down, new Vector2(x, MiddleY), finger));

    public void MoveFinger(float x) => game.RunFrames(1, new InputEvent(InputKind.Move, new Vector2(x, MiddleY), finger));

    public void LiftFinger() => game.RunFrames(1, new InputEvent(InputKind.Up, FingerId: finger));

    public void Tap(float x)
    {
        Press(x);
        LiftFinger();
    }
}
