using System.Collections;

namespace Proj_pavik;

/// <summary>Plays one effect from the effect table on the object that has this component.</summary>
public sealed class AutoLoadEffect : Component
{
    /// <summary>Whether the effect starts when the component is created, instead of in its first frame.</summary>
    public bool AwakeLoad;

    public Vector3 Pos;
    public Vector3 Rot;

    /// <summary>Not used, because effects have their own size; kept because templates may set it.</summary>
    public Vector3 Scale = Vector3.One;

    /// <summary>The delay before the effect, in scaled seconds.</summary>
    public float LoadDelay = 1;

    public int EffectID;

    protected override void OnCreated()
    {
        if (AwakeLoad)
            ShowOrSchedule();
    }

    protected override void OnStarted()
    {
        if (!AwakeLoad)
            ShowOrSchedule();
    }

    private void ShowOrSchedule()
    {
        if (LoadDelay <= 0)
            Show();
        else
            UpdateManager.Instance.StartRoutine(ShowAfterDelay());
    }

    private IEnumerator ShowAfterDelay()
    {
        yield return Wait.Seconds(LoadDelay);
        if (this.IsAlive())
            Show();
    }

    private void Show()
        => FerroxEntry.GetModule<EffectModule>().CreateEffect<BaseEffect>(EffectID, Pos, Rot, Pos, 0, Transform, -1, -1);
}
