namespace Proj_pavik;

/// <summary>Plays a sound when its object is clicked.</summary>
public sealed class AutoBindSound : Component, IPointerClickListener
{
    public AudioDefine audioEnum = AudioDefine.ui_click02_2020;

    public void OnClickPlaySound() => AutoSound.PlaySound(audioEnum);

    public void OnPointerClick(PointerEvent pointer) => OnClickPlaySound();
}
