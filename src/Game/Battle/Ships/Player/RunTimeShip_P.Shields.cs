namespace Proj_pavik;

/// <remarks>A ship that is only shown, outside battles, has no shields.</remarks>
public sealed partial class RunTimeShip_P
{
    private const float ShieldScale = 5;

    private InfinitePower? infinitePower;
    private DivineShield? divineShield;
    private AroundShield? aroundShield;
    private CounterShield? counterShield;
    private BlockShield? blockShield;
    private AddHpEffect? addHpEffect;

    public bool IsInfinitePower() => infinitePower?.IsMax() ?? false;

    /// <summary>Switches full power on or off. Calls are counted: full power ends when each call with true was followed by a call with false.</summary>
    public void SwitchInfinitePower(bool on) => infinitePower?.Switch(on);

    /// <summary>Gives the ship full power for so many seconds.</summary>
    public void AddInfinitePower(float seconds) => infinitePower?.SwitchOnFor(seconds);

    /// <summary>Switches the shield that stops all hits on or off. Calls are counted, as by <see cref="SwitchInfinitePower"/>.</summary>
    public void SwitchDivineShield(bool on) => divineShield?.Switch(on);

    public void AddDivineShield(float seconds) => divineShield?.SwitchOnFor(seconds);

    /// <summary>Adds one charge to the shield: the next hit does no harm.</summary>
    public void AddBlockShield(int unused) => blockShield?.Switch(true, 1);

    public BlockShield? GetPlayerBlockShield() => blockShield;

    /// <summary>Adds a piece to the shield that flies around the ship.</summary>
    public void AddAroundShield() => aroundShield?.Add();

    /// <summary>Lets the ship turn back so many enemy bullets, for as long as the buff lasts.</summary>
    public void AddCounterShield(int buffId, int count, float duration) => counterShield?.AddCounter(buffId, count, duration);

    public void RemoveCounterShield(int buffId) => counterShield?.RemoveCounter(buffId);

    private void CreateShields()
    {
        var view = svp.SceneObject;
        infinitePower = new InfinitePower(svp.UpdateShipAndWeapon);
        divineShield = new DivineShield(view, ShieldScale);
        aroundShield = new AroundShield(view);
        counterShield = new CounterShield(view, this);
        blockShield = new BlockShield(view, ShieldScale);
        addHpEffect = new AddHpEffect(view.Transform);
    }

    private void ResetShields()
    {
        infinitePower?.ReSet();
        divineShield?.ReSet();
        aroundShield?.ReSet();
        counterShield?.ReSet();
        blockShield?.ReSet();
    }

    private void DiscardShields()
    {
        // The full power from AddInfinitePower may still be on. Without the reset, its end would build new weapons for a ship that is gone.
        infinitePower?.ReSet();
        infinitePower = null;
        divineShield = null;
        aroundShield = null;
        counterShield = null;
        blockShield = null;
    }

    private void UpdateShields(float elapsed)
    {
        aroundShield?.Update(elapsed);
        blockShield?.Update(elapsed);
    }

    /// <summary>Lets a shield take the hit, and returns whether one has taken it.</summary>
    private bool TryAbsorbWithShield()
    {
        if (divineShield?.IsMax() ?? false)
            return true;
        if (blockShield is null || !blockShield.HasLeft())
            return false;
        blockShield.Switch(false, 1);
        return true;
    }

    private void ShowHealing(long amount)
    {
        if (amount > 0)
            addHpEffect?.ReSetTime();
    }
}
