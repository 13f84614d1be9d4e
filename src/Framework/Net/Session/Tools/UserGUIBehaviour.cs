namespace CommonGameModule.User;

/// <summary>Shows a line of text in the upper right corner, above everything else. The first such component is kept through all scenes.</summary>
public sealed class UserGUIBehaviour : Component
{
    private const float Margin = 10;

    private static readonly GuiStyle Style = GuiStyle.Label with
    {
        TextFormat = GuiStyle.Label.TextFormat with { Alignment = Alignment.UpperRight, Wraps = false },
    };

    private static UserGUIBehaviour? instance;

    private string text = "";

    public static UserGUIBehaviour? Instance => instance.IsAlive() ? instance : null;

    public void SetTextToDraw(string textToDraw) => text = textToDraw;

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }

        instance = this;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
    }

    protected override void OnGui()
    {
        if (text.Length > 0)
            Gui.Label(new Rect(0, Margin, Screen.Width - Margin, Screen.Height), text, Style);
    }
}
