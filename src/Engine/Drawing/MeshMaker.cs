namespace Pavik.Engine;

/// <summary>Makes the simple surfaces that need no modelling tool.</summary>
public static class MeshMaker
{
    private const int SphereColumnCount = 64;
    private const int SphereRowCount = 32;

    // For each side of a box, the directions to the right and upwards, as seen from outside.
    private static readonly (Vector3 Right, Vector3 Up)[] BoxSides =
    [
        (Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitX, Vector3.UnitY),
        (Vector3.UnitZ, Vector3.UnitY), (-Vector3.UnitZ, Vector3.UnitY),
        (Vector3.UnitX, Vector3.UnitZ), (Vector3.UnitX, -Vector3.UnitZ),
    ];

    /// <param name="patch">The part of the surface to make, in shares of its texture from the lower left: for example, one area of a planet.</param>
    public static Mesh Create(MeshShape shape, Rect patch)
    {
        var mesh = new Mesh();
        switch (shape)
        {
            case MeshShape.Plane:
                AddSurface(mesh, patch, 1, 1, static (u, v) => (new Vector3(u - 0.5f, v - 0.5f, 0), -Vector3.UnitZ));
                break;
            case MeshShape.Box:
                foreach (var (right, up) in BoxSides)
                {
                    var outwards = Vector3.Cross(up, right);
                    AddSurface(mesh, patch, 1, 1, (u, v) => (outwards / 2 + right * (u - 0.5f) + up * (v - 0.5f), outwards));
                }

                break;
            case MeshShape.Sphere:
                AddSurface(mesh, patch, SphereColumnCount, SphereRowCount, static (u, v) =>
                {
                    // The middle of the texture lies on the side that faces a camera without rotation.
                    var (east, forward) = MathF.SinCos((u - 0.5f) * MathF.Tau);
                    var (height, around) = MathF.SinCos((v - 0.5f) * MathF.PI);
                    var outwards = new Vector3(east * around, height, -forward * around);
                    return (outwards / 2, outwards);
                });
                break;
        }

        return mesh;
    }

    private static void AddSurface(Mesh mesh, Rect patch, int columns, int rows, Func<float, float, (Vector3 Place, Vector3 Outwards)> at)
    {
        var first = mesh.Positions.Length;
        columns = Math.Max(1, (int)MathF.Ceiling(columns * patch.Width));
        rows = Math.Max(1, (int)MathF.Ceiling(rows * patch.Height));
        var points = new List<(Vector3 Place, Vector3 Outwards, Vector2 Uv)>();
        var quads = new List<int>();
        for (var row = 0; row <= rows; row++)
        {
            for (var column = 0; column <= columns; column++)
            {
                var share = patch.Min + patch.Size * new Vector2((float)column / columns, (float)row / rows);
                var (place, outwards) = at(share.X, share.Y);
                points.Add((place, outwards, new Vector2(share.X, 1 - share.Y)));
                if (row == rows || column == columns)
                    continue;
                var corner = first + row * (columns + 1) + column;
                quads.AddRange([corner, corner + columns + 1, corner + columns + 2, corner + 1]);
            }
        }

        mesh.Positions = [.. mesh.Positions, .. points.Select(static point => point.Place)];
        mesh.Normals = [.. mesh.Normals, .. points.Select(static point => point.Outwards)];
        mesh.Uvs = [.. mesh.Uvs, .. points.Select(static point => point.Uv)];
        mesh.QuadIndices = [.. mesh.QuadIndices, .. quads];
    }
}
