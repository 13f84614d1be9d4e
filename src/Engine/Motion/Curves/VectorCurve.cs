using System.Globalization;

namespace Pavik.Engine;

/// <summary>
/// Up to four numbers over time, written like a <see cref="Curve"/> with commas in its values: "0:1,1 0.5:1.2,0.9 smooth".
/// Colours may stand for their numbers.
/// </summary>
[TemplateRecord]
public sealed class VectorCurve : ITextSerializable
{
    [TemplateField] private string text = "";
    [TemplateField] private Curve[] curves = [];

    /// <summary>Makes a curve that is always 1.</summary>
    public VectorCurve() : this("1") { }

    public VectorCurve(string text) => SetFromText(text);

    /// <summary>How many numbers the curve has at each time.</summary>
    public int AxisCount => curves.Length;

    public float EndTime => curves[0].EndTime;

    /// <summary>The numbers at this time. Those that the curve lacks are 0, but a single number stands for all four.</summary>
    public Vector4 Evaluate(float time)
    {
        if (curves.Length == 1)
            return new Vector4(curves[0].Evaluate(time));
        var numbers = Vector4.Zero;
        for (var i = 0; i < curves.Length; i++)
            numbers[i] = curves[i].Evaluate(time);
        return numbers;
    }

    public void SetFromText(string newText)
    {
        var words = newText.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(WriteColorAsNumbers).ToList();
        var count = words.SelectMany(word => word.Split(':')).Select(part => part.Split(',').Length).DefaultIfEmpty(1).Max();
        if (count > 4)
            throw new FormatException($"'{newText}' has more than four numbers in a key.");
        var newCurves = new Curve[count];
        for (var i = 0; i < count; i++)
        {
            newCurves[i] = new Curve();
            newCurves[i].SetFromText(string.Join(' ', words.Select(word => ExtractAxis(word, i))));
        }

        text = newText;
        curves = newCurves;
    }

    public string ToText() => text;

    private static string WriteColorAsNumbers(string word)
    {
        var value = word[(word.IndexOf(':') + 1)..];
        return Color.TryParse(value, out var color)
            ? string.Create(CultureInfo.InvariantCulture, $"{word[..^value.Length]}{color.R},{color.G},{color.B},{color.A}")
            : word;
    }

    private static string ExtractAxis(string word, int index) => string.Join(':', word.Split(':').Select(part =>
    {
        var numbers = part.Split(',');
        return numbers[Math.Min(index, numbers.Length - 1)];
    }));
}
