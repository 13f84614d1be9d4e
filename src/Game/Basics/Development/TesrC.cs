/*
 * Switches the time scale between 0 and 1 when Updata notices the key press, except in a release
 * version or while an input field is selected.
 */
namespace Proj_pavik;

/// <summary>Lets a developer pause the game and continue it with the key P.</summary>
public sealed class TesrC : ControlBase<TesrC>, IControl
{
    private const string PauseKey = "P";

    private static bool IsTyping => EventSystem.Current?.SelectedObject?.GetComponent<InputField>() is not null;

    public bool ActiveUpdate { get; set; }

    public void OnInit()
    {
        CLog.Log("TesrC->OnInit");
        Log.Info("开始计时器");
    }

    public void Updata(float elapsed, float realElapsed)
    {
        // Continuing sets 1, not the earlier scale: 2 becomes 0, then 1.
        if (Input.KeyWentDown(PauseKey) && !GlobalData.IsReleaseVersion && !IsTyping)
            Time.Scale = Time.Scale == 0 ? 1 : 0;
    }

    public void OnDispose() => CLog.Log("TesrC->OnDispose");
}
