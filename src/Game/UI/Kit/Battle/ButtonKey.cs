namespace Proj_pavik;

/// <summary>Lets a key press the button of the fight on which it stands, and says which; where there is no keyboard it stays hidden.</summary>
public sealed class ButtonKey : Component
{
    public Text? Sign;

    private Button? button;
    private string key = "";

    /// <param name="digit">From 1 to 9.</param>
    public void Choose(int digit)
    {
        button = GetComponentInParent<Button>(includeInactive: true);
        key = $"{digit}";
        Sign?.Content = key;
        SceneObject.SetActive(Runtime.Current.Device.Platform == PlatformKind.Desktop);
    }

    protected override void OnFrame()
    {
        if (!GlobalConstData.IsPause && StageConstData.CheckPlayerAbleControl() && Input.KeyWentDown(key))
            button?.OnSubmit();
    }
}
