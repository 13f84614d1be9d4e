/*
 * Places clones of a prefab evenly on a circle around a pivot under the owner. Add grows the ring
 * and spaces it anew, and ReSet empties it. Update turns only the pivot, so the pieces keep their
 * local places.
 */
namespace Proj_pavik;

/// <summary>A shield of up to six pieces that fly around the ship.</summary>
public sealed class AroundShield(SceneObject owner)
{
    private const int FirstPieceCount = 3;
    private const int MaxPieceCount = 6;
    private const float Radius = 30;
    private const float DegreesPerSecond = 120;

    private readonly SceneObject? piecePrefab = AssetLoader.Instance.LoadPrefab("Item/AroundShield");
    private readonly Transform pivot = CreatePivot(owner);
    private readonly List<SceneObject> pieces = new(MaxPieceCount);

    /// <summary>Adds a piece to the shield; the first time, three pieces at once.</summary>
    public void Add()
    {
        if (piecePrefab is null)
            return;
        // With 0 pieces this makes 3, with 3 it makes 4, and with 6 it adds none.
        for (var wanted = Math.Clamp(pieces.Count + 1, FirstPieceCount, MaxPieceCount); pieces.Count < wanted;)
            pieces.Add(piecePrefab.Clone(pivot));
        // The whole-number division leaves no remainder for 3 to 6 pieces: 120, 90, 72 and 60
        // degrees.
        var step = 360 / pieces.Count;
        for (var i = 0; i < pieces.Count; i++)
        {
            var angle = step * i;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            pieces[i].Transform.LocalPosition = new Vector3(cos, sin, 0) * Radius;
            pieces[i].Transform.LocalEulerAngles = new Vector3(0, 0, angle + 90);
        }
    }

    public void Update(float elapsed)
    {
        if (pieces.Count > 0 && pivot.IsAlive())
            pivot.Rotate(new Vector3(0, 0, DegreesPerSecond * elapsed));
    }

    public void ReSet()
    {
        foreach (var piece in pieces)
            piece.Destroy();
        // Without this, the next Add would count and move destroyed pieces instead of starting
        // again with three.
        pieces.Clear();
    }

    private static Transform CreatePivot(SceneObject owner)
    {
        var pivot = new SceneObject("AroundShield", owner.Transform).Transform;
        pivot.LocalPosition = Vector3.Zero;
        return pivot;
    }
}
