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

    /// <summary>Each on needs an off.</summary>
    public void SwitchInfinitePower(bool on) => infinitePower?.Switch(on);

    /// <summary>Full power for so many seconds.</summary>
    public void AddInfinitePower(float seconds) => infinitePower?.SwitchFor(seconds);

    /// <inheritdoc cref="SwitchInfinitePower"/>
    public void SwitchDivineShield(bool on) => divineShield?.Switch(on);

    public void AddDivineShield(float seconds) => divineShield?.SwitchFor(seconds);

    /// <summary>One hit more that does no harm.</summary>
    public void AddBlockShield(int unused) => blockShield?.Switch(true, 1);

    public BlockShield? GetPlayerBlockShield() => blockShield;

    /// <summary>One more piece that flies around the ship.</summary>
    public void AddAroundShield() => aroundShield?.Add();

    /// <summary>Turns so many bullets back, for as many seconds at most.</summary>
    public void AddCounterShield(int buffId, int count, float duration) => counterShield?.AddCounter(buffId, count, duration);

    public void RemoveCounterShield(int buffId) => counterShield?.RemoveCounter(buffId);

    private void MakeShields()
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

    private void DropShields()
    {
        // A grant that still runs must not give the ship new weapons.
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

    /// <summary>Whether a shield has taken the hit.</summary>
    private bool TakeByShield()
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
