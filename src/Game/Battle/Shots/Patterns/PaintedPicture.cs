namespace Proj_pavik;

/// <summary>A picture of bullets, written as a text: each star is one. Its last line leaves first.</summary>
public sealed class PaintedPicture
{
    private const char Comment = '#';
    private const char Bullet = '*';

    private readonly string[] rows;

    private PaintedPicture(string[] rows)
    {
        this.rows = rows;
        Columns = rows.Max(static row => row.Length);
    }

    public int Rows => rows.Length;

    /// <summary>As many as the longest line has.</summary>
    public int Columns { get; }

    /// <summary>None when there is nothing painted.</summary>
    public static PaintedPicture? Read(TextAsset? text)
    {
        var rows = (text?.Text ?? "").Split(["\r\n", "\n", "\r"], StringSplitOptions.RemoveEmptyEntries).Where(static line => line[0] != Comment).Reverse().ToArray();
        return rows.Length > 0 ? new PaintedPicture(rows) : null;
    }

    public bool HasBullet(int row, int column) => column < rows[row].Length && rows[row][column] == Bullet;
}
