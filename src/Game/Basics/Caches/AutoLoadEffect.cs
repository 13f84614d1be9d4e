using System.Collections;

namespace Proj_pavik;

/// <summary>Shows an effect of the effect table on its object, once.</summary>
public sealed class AutoLoadEffect : Component
{
    /// <summary>Begins when the component is created and not on its first frame.</summary>
    public bool AwakeLoad;

    public Vector3 Pos;
    public Vector3 Rot;

    /// <summary>Kept for templates; effects have their own size.</summary>
    public Vector3 Scale = Vector3.One;

    /// <summary>In scaled seconds.</summary>
    public float LoadDelay = 1;

    public int EffectID;

    protected override void OnCreated()
    {
        if (AwakeLoad)
            Begin();
    }

    protected override void OnStarted()
    {
        if (!AwakeLoad)
            Begin();
    }

    private void Begin()
    {
        if (LoadDelay <= 0)
            Show();
        else
            UpdateManager.Instance.StartRoutine(ShowLater());
    }

    private IEnumerator ShowLater()
    {
        yield return Wait.Seconds(LoadDelay);
        if (this.IsAlive())
            Show();
    }

    private void Show()
        => FerroxEntry.GetModule<EffectModule>().CreateEffect<BaseEffect>(EffectID, Pos, Rot, Pos, 0, Transform, -1, -1);
}
