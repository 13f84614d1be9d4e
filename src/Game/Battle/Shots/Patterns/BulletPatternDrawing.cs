namespace Proj_pavik;

/// <summary>A picture that is made of bullets. It is written as a text, in which each star is a bullet. The last line is fired first.</summary>
public sealed class BulletPatternDrawing
{
    private const char CommentMarker = '#';
    private const char BulletMarker = '*';

    private readonly string[] rows;

    private BulletPatternDrawing(string[] rows)
    {
        this.rows = rows;
        ColumnCount = rows.Max(static row => row.Length);
    }

    public int RowCount => rows.Length;

    /// <summary>The number of columns: as many as the longest line has.</summary>
    public int ColumnCount { get; }

    /// <summary>Reads a picture. Returns null if the text has no rows.</summary>
    public static BulletPatternDrawing? Parse(TextAsset? text)
    {
        var lines = (text?.Text ?? "").Split(["\r\n", "\n", "\r"], StringSplitOptions.RemoveEmptyEntries);
        var rows = lines.Where(static line => line[0] != CommentMarker).Reverse().ToArray();
        return rows.Length > 0 ? new BulletPatternDrawing(rows) : null;
    }

    public bool HasBullet(int row, int column) => column < rows[row].Length && rows[row][column] == BulletMarker;
}
