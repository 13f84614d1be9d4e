namespace Proj_pavik;

/// <summary>Shows which of its cubes a turned box strikes, for trying out the shapes of lasers.</summary>
public sealed class Phycast2DTest : Component
{
    /// <summary>The box stands here.</summary>
    public SceneObject? TestPrefab;

    /// <summary>The box turns towards it, as seen from the middle of the world.</summary>
    public SceneObject? player;

    public List<SceneObject> cubes = [];
    public float angel;
    public float length;
    public float width;

    private readonly ContactHit[] hits = new ContactHit[5000];

    /// <summary>Degrees from -180 to 180, counter-clockwise.</summary>
    public static float GetAngel(Vector3 from, Vector3 to) => Vectors.SignedAngle(from, to, Vector3.UnitZ);

    public void TestBoxCastNonAlloc(float angle, float boxLength, float boxWidth)
    {
        ResetAllColor();
        var center = TestPrefab!.Transform.Position;
        var count = Contacts.BoxCast(new Vector2(center.X, center.Y), new Vector2(boxLength, boxWidth), angle, Vector2.UnitY, hits, 0);
        foreach (var hit in hits.AsSpan(0, count))
            ChangeColor(hit.Collider.SceneObject, new Color(1, 0, 0));
    }

    public void ResetAllColor()
    {
        ChangeColor(player!, Color.White);
        foreach (var cube in cubes)
            ChangeColor(cube, Color.White);
    }

    public void ChangeColor(SceneObject target, Color color) => target.GetComponent<SpriteRenderer>()?.Color = color;

    protected override void OnFrame()
    {
        angel = GetAngel(Vector3.UnitX, player!.Transform.Position);
        TestBoxCastNonAlloc(angel, length, width);
    }
}
