namespace Proj_pavik;

/// <summary>Says that something waits behind what it lies on: how many there are to take or to read, or "!" for one new thing. A small arrow says only that something could grow.</summary>
public sealed class KitBadge : Component
{
    // There is room for two digits.
    private const int Most = 99;

    public Text Words = null!;
    public SceneObject Plate = null!;
    public SceneObject Arrow = null!;

    /// <summary>Without a text it is gone.</summary>
    public string Content
    {
        get => SceneObject.ActiveSelf ? Words.Content : "";
        set
        {
            SceneObject.SetActive(value.Length > 0);
            Words.Content = value;
        }
    }

    /// <summary>The arrow stands in place of the rest.</summary>
    public bool IsArrow
    {
        get => Arrow.ActiveSelf;
        set
        {
            Arrow.SetActive(value);
            Plate.SetActive(!value);
            Words.SceneObject.SetActive(!value);
        }
    }

    /// <param name="count">0 hides it.</param>
    public void Show(int count) => Content = count > 0 ? $"{Math.Min(count, Most)}" : "";

    public void Show(RedDotSign sign)
    {
        IsArrow = !sign.Calls;
        if (sign.Count > 0)
            Show(sign.Count);
        else
            Content = sign == RedDotSign.None ? "" : "!";
    }
}
