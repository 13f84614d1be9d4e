namespace Proj_pavik;

/// <summary>Centres an icon and the text beside it together in their parent, whatever the length of the text.</summary>
public sealed class AlignCenter : Component
{
    public RectTransform mImage = null!;
    public RectTransform mText = null!;
    public float interval;

    /// <summary>An optional parent that gets the width of icon and text together.</summary>
    public RectTransform? mParent;

    public float widthOffset;

    private Text? text;
    private string lastText = "";
    private bool followsText = true;

    private Text TextComponent => text ??= mText.GetComponent<Text>()!;

    public void Refresh()
    {
        var iconWidth = mImage.Rect.Width * mImage.LocalScale.X;
        var textWidth = TextComponent.PreferredWidth;
        MoveTo(mImage, -(textWidth + interval) / 2);
        MoveTo(mText, (interval + mText.Rect.Width + iconWidth - textWidth) / 2);
        mParent?.Width = widthOffset + interval + textWidth + iconWidth;
    }

    /// <summary>Hides the icon and centres the text, until <see cref="ResetAll"/>.</summary>
    public void SetOnlyText()
    {
        mImage.SceneObject.SetActive(false);
        followsText = false;
        MoveTo(mText, (mText.Rect.Width - TextComponent.PreferredWidth) / 2);
    }

    /// <summary>Hides the text and centres the icon, until <see cref="ResetAll"/>.</summary>
    public void SetOnlyImage()
    {
        mText.SceneObject.SetActive(false);
        followsText = false;
        MoveTo(mImage, 0);
    }

    public void ResetAll()
    {
        mImage.SceneObject.SetActive(true);
        mText.SceneObject.SetActive(true);
        followsText = true;
        Refresh();
        lastText = TextComponent.Content;
    }

    protected override void OnFrame()
    {
        if (!followsText || TextComponent.Content == lastText)
            return;
        Refresh();
        lastText = TextComponent.Content;
    }

    private static void MoveTo(RectTransform part, float x) => part.AnchoredPosition = part.AnchoredPosition with { X = x };
}
