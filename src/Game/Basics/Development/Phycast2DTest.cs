namespace Proj_pavik;

/// <summary>A test for developers of lasers: shows which of its cubes are hit by a turned box.</summary>
public sealed class Phycast2DTest : Component
{
    /// <summary>The object at whose position the box is placed.</summary>
    public SceneObject? TestPrefab;

    /// <summary>The object that sets the angle of the box: the direction from the origin of the world to this object.</summary>
    public SceneObject? player;

    public List<SceneObject> cubes = [];
    public float angel;
    public float length;
    public float width;

    private readonly ContactHit[] hits = new ContactHit[5000];

    /// <summary>Returns the angle between two directions, from -180 to 180 degrees, counter-clockwise.</summary>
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
