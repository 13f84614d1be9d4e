namespace Pavik.Game.Tests;

/// <summary>An interface for tests, with elements side by side and a finger that touches them.</summary>
internal sealed class TestCanvas
{
    private const float MiddleY = 960;

    private readonly GameRun game;
    private readonly int fingerId;

    public TestCanvas(GameRun run, int finger = 0)
    {
        this.game = run;
        this.fingerId = finger;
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

    public void PutFingerDown(float x) => game.RunFrames(1, new InputEvent(InputKind.PointerDown, new Vector2(x, MiddleY), fingerId));

    public void MoveFinger(float x) => game.RunFrames(1, new InputEvent(InputKind.PointerMove, new Vector2(x, MiddleY), fingerId));

    public void LiftFinger() => game.RunFrames(1, new InputEvent(InputKind.PointerUp, FingerId: fingerId));

    public void Tap(float x)
    {
        PutFingerDown(x);
        LiftFinger();
    }
}
