namespace Proj_pavik;

/// <summary>How many of something there are. The number counts to what it becomes, and swells when it grows.</summary>
public sealed class KitCounter : Component
{
    private const float CountSeconds = 0.4f;
    private const float Swollen = 1.15f;

    public Image Icon = null!;
    public Text Number = null!;

    private Tween<int>? counting;
    private Tween? swelling;
    private int shown = -1;

    /// <summary>Without a movement, as when the window opens.</summary>
    public void Show(string sprite, int count)
    {
        Icon.SetSpriteAuto(sprite);
        counting?.Kill();
        Write(count);
    }

    public void CountTo(int count)
    {
        counting?.Kill();
        if (shown < 0 || shown == count)
        {
            Write(count);
            return;
        }

        if (count > shown)
            Swell();
        counting = Tween.Between(shown, count, CountSeconds, Write).EndWith(this).Unscaled();
    }

    private void Write(int count)
    {
        if (shown != count)
            Number.Content = Utils_String.GetNumber(count);
        shown = count;
    }

    private void Swell()
    {
        swelling?.Complete();
        swelling = Number.Transform.TweenScale(Swollen, CountSeconds / 2).Loop(2, backAndForth: true).Unscaled();
    }
}
