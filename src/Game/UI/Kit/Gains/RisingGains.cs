namespace Proj_pavik;

/// <summary>Lets what was gained rise from the subject of a screen, with a flash of light; a held button sends one line after the other.</summary>
public sealed class RisingGains : Component
{
    /// <summary>Each rises and fades by itself as soon as it is shown, and is then used again.</summary>
    public Text[] Lines = [];

    public SceneObject Light = null!;

    private int next;

    public void Rise(EquipmentEnum attribute, int gain)
    {
        if (gain <= 0)
            return;
        Show(Light);
        var line = Lines[next];
        next = (next + 1) % Lines.Length;
        line.Content = EquipmentProperties.ToString(attribute, gain, plus: true);
        Show(line.SceneObject);
    }

    // From its start, also while it is still on its way.
    private static void Show(SceneObject part)
    {
        part.SetActive(false);
        part.SetActive(true);
    }
}
