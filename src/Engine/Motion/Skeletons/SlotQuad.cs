/*
 * Turns one slot of a pose into quads for drawing, and measures how far a point lies from the
 * slot's picture. A caller gets the number of quads from GetQuadCount, calls Create for each index
 * below it, and has each quad write its four corners as world or interface vertices. Nothing is
 * kept between calls; the bone matrices in the pose must be up to date beforehand.
 */
namespace Pavik.Engine;

/// <summary>One quad of a slot's picture on the skeleton; a bent picture has several, from its lower edge up.</summary>
internal readonly record struct SlotQuad(Vector2 LowerLeft, Vector2 UpperLeft, Vector2 UpperRight, Vector2 LowerRight, Vector2 UvMin, Vector2 UvMax)
{
    /// <summary>
    /// The first index is the slot's own bone, so lists of 1, 2 and 4 bones give 1, 1 and 3 quads.
    /// </summary>
    public static int GetQuadCount(SkeletonPose pose, int slot) => Math.Max(1, pose.Layout.SlotBoneIndices[slot].Length - 1);

    /// <summary>How far a point of the skeleton lies outside a slot's picture, which is taken as unbent; 0 inside.</summary>
    public static float GetDistanceToSprite(SkeletonPose pose, int slot, Sprite sprite, Vector2 point)
    {
        // A scale of 0 leaves the matrix without an inverse; infinity then keeps the slot from
        // counting as near to any point.
        if (!Matrix3x2.Invert(pose.Layout.SlotMatrices[slot] * pose.Bones[pose.Layout.SlotBoneIndices[slot][0]].SkeletonMatrix, out var toPicture))
            return float.PositiveInfinity;
        var (min, max) = GetSpriteBounds(sprite);
        var inPicture = Vector2.Transform(point, toPicture);
        // Measured in the picture's own units: at a scale of 2, a point 1 unit outside on the
        // skeleton gives 0.5.
        return Vector2.Distance(inPicture, Vector2.Clamp(inPicture, min, max));
    }

    public static SlotQuad Create(SkeletonPose pose, int slot, Sprite sprite, int index)
    {
        var bones = pose.Layout.SlotBoneIndices[slot];
        var (min, max) = GetSpriteBounds(sprite);
        var matrix = pose.Layout.SlotMatrices[slot];
        var lower = matrix * pose.Bones[bones[index]].SkeletonMatrix;
        if (bones.Length == 1)
            return new SlotQuad(
                Vector2.Transform(min, lower), Vector2.Transform(new(min.X, max.Y), lower),
                Vector2.Transform(max, lower), Vector2.Transform(new(max.X, min.Y), lower), sprite.UvMin, sprite.UvMax);

        // The picture is cut into strips of equal height. Each cut moves with one bone, and this quad is the strip between two cuts.
        var upper = matrix * pose.Bones[bones[index + 1]].SkeletonMatrix;
        // The bones supply the height, so each cut lies at 0 on its own bone, and the sprite's
        // height and vertical pivot play no part.
        var (left, right) = (new Vector2(min.X, 0), new Vector2(max.X, 0));
        // A float, so that the divisions below keep their fractions: with 3 bones, quad 0 takes
        // the texture from 0 to 0.5 and quad 1 from 0.5 to 1.
        var cuts = bones.Length - 1f;
        return new SlotQuad(
            Vector2.Transform(left, lower), Vector2.Transform(left, upper), Vector2.Transform(right, upper), Vector2.Transform(right, lower),
            sprite.UvMin with { Y = float.Lerp(sprite.UvMin.Y, sprite.UvMax.Y, index / cuts) },
            sprite.UvMax with { Y = float.Lerp(sprite.UvMin.Y, sprite.UvMax.Y, (index + 1) / cuts) });
    }

    public void WriteVertices(Span<Vertex> corners, in Matrix4x4 world, uint color)
    {
        for (var i = 0; i < 4; i++)
        {
            var (position, uv) = GetCorner(i);
            corners[i].Position = Vector3.Transform(new Vector3(position, 0), world);
            corners[i].Uv = uv;
            corners[i].Color = color;
        }
    }

    /// <summary>
    /// Positions stay in the skeleton's space here, as no world matrix is applied.
    /// </summary>
    public void WriteVertices(Span<UiVertex> corners, uint color)
    {
        for (var i = 0; i < 4; i++)
        {
            var (position, uv) = GetCorner(i);
            corners[i] = new UiVertex { Position = new Vector3(position, 0), Uv = uv, Color = color };
        }
    }

    /// <summary>
    /// The pivot is a share of the size: 200 x 100 pixels at 100 per unit with pivot (0.5, 0) reach
    /// from (-1, 0) to (1, 1).
    /// </summary>
    private static (Vector2 Min, Vector2 Max) GetSpriteBounds(Sprite sprite)
    {
        var size = sprite.Size / sprite.PixelsPerUnit;
        var min = -size * sprite.Pivot;
        return (min, min + size);
    }

    private (Vector2 Position, Vector2 Uv) GetCorner(int index) => index switch
    {
        0 => (LowerLeft, UvMin),
        1 => (UpperLeft, new Vector2(UvMin.X, UvMax.Y)),
        2 => (UpperRight, UvMax),
        _ => (LowerRight, new Vector2(UvMax.X, UvMin.Y)),
    };
}
