namespace Proj_pavik;

/// <summary>A state of the player's ship in which no hit harms it.</summary>
public sealed class DivineShield(SceneObject owner, float scale) : RefCountedState
{
    private readonly SceneObject? effect = ShieldEffect.CreateHidden("Item/PaVik_eff_HuDun", owner, new Vector3(0, -1, 0), scale);

    public override void ReSet()
    {
        base.ReSet();
        effect?.SetActive(false);
    }

    protected override void OnSwitched()
    {
        if (effect.IsAlive())
            effect.SetActive(IsMax());
    }
}
