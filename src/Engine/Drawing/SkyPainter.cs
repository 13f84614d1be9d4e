namespace Pavik.Engine;

/// <summary>Fills a camera's view with the sky, which looks the same from every place and turns with the camera.</summary>
internal static class SkyPainter
{
    // An orthographic camera looks in a single direction, so it would see only one point of the sky.
    // Its sky is drawn as a perspective camera of 60 degrees would see it; this is the tangent of half that angle.
    private const float HalfFovTangent = 0.577f;

    private static readonly Vector2[] Corners = [new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)];

    public static void Draw(DrawList list, Camera camera, Material material)
    {
        list.SetSortKey(0, SortingGroups.None);
        var packed = PackedMaterial.Of(material, null);
        var quad = list.AddQuads(1, null, packed);
        var distance = (camera.Near + camera.Far) / 2;
        var half = camera.GetHalfViewSize(distance);
        var directions = camera.IsOrthographic ? half / half.Y * HalfFovTangent : half / distance;
        var place = camera.Transform;
        for (var i = 0; i < quad.Length; i++)
        {
            quad[i].Position = place.Position + Vector3.Transform(new Vector3(Corners[i] * half, distance), place.Rotation);
            quad[i].Color = PackedColor.White;
            list.AddShaderValues(packed, new Vector4(Vector3.Transform(new Vector3(Corners[i] * directions, 1), place.Rotation), 0), out quad[i].ValuesIndex);
        }
    }
}
