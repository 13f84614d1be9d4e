namespace Proj_pavik;

/// <summary>Lets the player press a button of the battle screen with a key, which it shows on the button. Hidden on devices without a keyboard.</summary>
public sealed class ButtonHotkey : Component
{
    public Text? KeyLabel;

    private Button? button;
    private string key = "";

    /// <param name="digit">The key, from 1 to 9.</param>
    public void SetDigit(int digit)
    {
        button = GetComponentInParent<Button>(includeInactive: true);
        key = $"{digit}";
        KeyLabel?.Content = key;
        SceneObject.SetActive(Runtime.Current.Device.Platform == PlatformKind.Desktop);
    }

    protected override void OnFrame()
    {
        if (!GlobalConstData.IsPause && StageConstData.CheckPlayerAbleControl() && Input.KeyWentDown(key))
            button?.OnSubmit();
    }
}
