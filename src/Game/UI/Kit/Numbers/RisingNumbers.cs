namespace Proj_pavik;

/// <summary>
/// Shows what the player has just gained, in lines that rise and fade. Lines of the same frame stand below each other; a line of a later frame
/// replaces them.
/// </summary>
public sealed class RisingNumbers : Component
{
    private const float RiseSeconds = 1.3f;
    private const float LineHeight = 62;

    /// <summary>The texts for the lines, each with a CanvasGroup. If all are in use, a new line replaces the oldest one.</summary>
    public Text[] Lines = [];

    /// <summary>How far the lines rise.</summary>
    public float RiseDistance = 170;

    private (float Start, float Age)[] lineStates = [];
    private int nextLine;

    public void AddLine(string words)
    {
        var below = lineStates.Count(static way => way.Age == 0);
        if (below == 0)
            Clear();
        lineStates[nextLine] = (-below * LineHeight, 0);
        Lines[nextLine].Content = words;
        Lines[nextLine].SceneObject.SetActive(true);
        UpdateLine(nextLine);
        nextLine = (nextLine + 1) % Lines.Length;
    }

    protected override void OnCreated() => lineStates = Array.ConvertAll(Lines, static _ => (0f, RiseSeconds));

    protected override void OnFrame()
    {
        for (var i = 0; i < lineStates.Length; i++)
        {
            if (lineStates[i].Age >= RiseSeconds)
                continue;
            lineStates[i].Age += Time.UnscaledDelta;
            UpdateLine(i);
        }
    }

    private void Clear()
    {
        for (var i = 0; i < lineStates.Length; i++)
        {
            lineStates[i].Age = RiseSeconds;
            UpdateLine(i);
        }
    }

    private void UpdateLine(int line)
    {
        var (start, age) = lineStates[line];
        var share = Math.Min(age / RiseSeconds, 1);
        Lines[line].RectTransform.AnchoredPosition = new Vector2(0, start + RiseDistance * Easing.QuadOut.Apply(share));
        Lines[line].GetComponent<CanvasGroup>()!.Alpha = 1 - share * share * share;
        if (share >= 1)
            Lines[line].SceneObject.SetActive(false);
    }
}
